import { useQuery } from '@tanstack/react-query'
import ChevronLeft from 'lucide-react-native/icons/chevron-left'
import { useCallback, useMemo, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useFeedbackSound } from '@/core/audio/useFeedbackSound'
import type { HangulTracingItem } from '@/core/records/lesson'
import { selectLearnerId, useAppStore } from '@/core/useAppStore'
import { withTimeLimit } from '@/core/withTimeLimit'
import { AppText } from '@/ui/AppText'
import { icon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { WaitingPage } from '@/ui/WaitingPage'
import { AlphabetProgressService } from '../alphabetProgressService'
import { useAfterTransition } from '../hooks/useAfterTransition'
import { getLibraryTracingDefinition } from '../model/libraryTracing'

const FETCH_LIMIT_MS = 15_000

/** Lessons load it only for a card to trace; loaded with this screen, it would come with every lesson. */
const useExercise = () =>
  useQuery({
    queryKey: ['hangul-tracing-exercise'],
    queryFn: () => withTimeLimit(import('../HangulTracingExercise'), FETCH_LIMIT_MS),
    staleTime: Number.POSITIVE_INFINITY,
    networkMode: 'always',
    retry: false,
  })

const CloseIcon = icon(ChevronLeft)
const DEFAULT_LETTER = 'ㄱ'
const GUIDE_DELAY_MS = 420
const TOUCH_MARGIN = 18

type HangulTracingDevScreenProps = { initialCharacter?: string; onClose: () => void }

/** One letter of the alphabet to trace; a finished one counts as practice. */
export function HangulTracingDevScreen({
  initialCharacter = DEFAULT_LETTER,
  onClose,
}: HangulTracingDevScreenProps) {
  const { t } = useTranslation(['common', 'lessons'])
  const { top, bottom, left, right } = useSafeAreaInsets()
  const { playCorrect } = useFeedbackSound()
  const [isGuideReady, setGuideReady] = useState(false)
  const isCounted = useRef(false)
  const definition = useMemo(() => getLibraryTracingDefinition(initialCharacter), [initialCharacter])
  const letter = definition?.character
  const exercise = useExercise()

  useAfterTransition(() => {
    const timer = setTimeout(() => setGuideReady(true), GUIDE_DELAY_MS)
    return () => clearTimeout(timer)
  })

  const onAnswerSelect = useCallback(
    (answer: string | null) => {
      if (answer !== 'completed' || isCounted.current || !letter) return
      isCounted.current = true
      void AlphabetProgressService.applyProgress(selectLearnerId(useAppStore.getState()), [letter], 'tracing')
      void playCorrect()
    },
    [letter, playCorrect],
  )

  const item = useMemo<HangulTracingItem | null>(
    () =>
      definition && {
        screenType: 'Hangul_tracing',
        character: definition.character,
        pronunciation: definition.pronunciation,
        prompt: t('lessons:hangul.trace', { letter: definition.character }),
        tracingKey: definition.key,
      },
    [definition, t],
  )

  return (
    <View style={[styles.screen, { paddingBottom: bottom, paddingLeft: left, paddingRight: right }]}>
      <View style={[styles.header, { paddingTop: top + 12 }]} testID="hangul-tracing-header">
        <Pressable
          role="button"
          aria-label={t('buttons.close', { defaultValue: 'Close' })}
          onPress={onClose}
          style={styles.closeTarget}
        >
          {({ pressed }) => (
            <View style={[styles.close, pressed && styles.pressed]}>
              <CloseIcon size={30} strokeWidth={2.5} color="#374151" />
            </View>
          )}
        </Pressable>
      </View>
      <View style={styles.card}>
        {definition && item ? (
          exercise.data ? (
            <exercise.data.HangulTracingRenderer
              key={definition.key}
              item={item}
              definitionOverride={definition}
              presentation="libraryModal"
              autoPlayGuide={isGuideReady}
              onAnswerSelect={onAnswerSelect}
              onLibraryCorrectPress={onClose}
            />
          ) : (
            <WaitingPage hasFailed={exercise.isError && !exercise.isFetching} onRetry={exercise.refetch} />
          )
        ) : (
          <View style={styles.empty}>
            <AppText color="inkSoft" center>
              {t('lessons:hangul.tracing.missing')}
            </AppText>
          </View>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: semanticColors.white },
  header: { paddingHorizontal: spacing.md, alignItems: 'flex-start', zIndex: 1 },
  /** The finger may miss the button by this much. */
  closeTarget: { padding: TOUCH_MARGIN, margin: -TOUCH_MARGIN },
  close: {
    width: 36,
    height: 36,
    borderRadius: radius.full,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { backgroundColor: semanticColors.disabled },
  card: {
    flex: 1,
    marginTop: spacing.sm,
    marginHorizontal: spacing.lg,
    marginBottom: spacing.lg,
    borderRadius: radius.sheet,
    borderWidth: 1.5,
    borderColor: semanticColors.line,
    overflow: 'hidden',
  },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: spacing.xl },
})
