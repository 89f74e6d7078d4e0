import Mic from 'lucide-react-native/icons/mic'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { getSegmentTranslation } from '@/core/contentTranslation'
import { AppText } from '@/ui/AppText'
import { icon } from '@/ui/icons'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { outline, radius, spacing, touchTarget } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { useMeaning } from '../hooks/useMeaning'
import type { SubtitleEvent, SubtitleState } from '../model/subtitleController'
import type { SubtitleEntry, WordRange } from '../model/subtitles'
import { clipColors } from './clipLook'
import { PronunciationModal } from './PronunciationModal'
import { SubtitleWords } from './SubtitleWords'

const MicIcon = icon(Mic)

type EnhancedSubtitleDisplayProps = { state: SubtitleState; send: (event: SubtitleEvent) => void }

/** The line that is spoken, what its chosen words mean, and the way to say them. */
export function EnhancedSubtitleDisplay({ state, send }: EnhancedSubtitleDisplayProps) {
  const { t } = useTranslation('video')
  const { width } = useAppWindow()
  const { line, selection, practice, passage } = state
  if (!line) return null
  return (
    <>
      <SubtitleWords key={`${line.startTime}-${width}`} state={state} send={send} />
      <AppText variant="label" color="inkSoft" numberOfLines={2} testID="subtitle-translation">
        {getSegmentTranslation(line)}
      </AppText>
      {/* Under a long line it has no room for larger letters. */}
      <View style={styles.foot}>
        {selection ? (
          <Meaning line={line} selection={selection} />
        ) : (
          <AppText
            variant="label"
            weight="regular"
            color="inkFaint"
            maxFontSizeMultiplier={1}
            style={styles.hint}
          >
            {t('subtitle.clickOrDragWords')}
          </AppText>
        )}
        <PressableScale
          onPress={() => send({ type: 'speak' })}
          style={[styles.speak, selection && styles.speakChosen]}
          testID="btn-subtitle-speak"
        >
          <MicIcon size={18} color={selection ? semanticColors.white : semanticColors.ink} />
          <AppText
            variant="label"
            weight="semibold"
            color={selection ? 'white' : 'ink'}
            maxFontSizeMultiplier={1}
            style={styles.speakLabel}
          >
            {t(selection ? 'subtitle.speakWord' : 'subtitle.speakAll')}
          </AppText>
        </PressableScale>
      </View>
      {practice && (
        <PronunciationModal
          line={line}
          words={practice}
          isReplaying={!!passage}
          onReplaySegment={() => send({ type: 'replay' })}
          onClose={() => send({ type: 'resume' })}
        />
      )}
    </>
  )
}

function Meaning({ line, selection }: { line: SubtitleEntry; selection: WordRange }) {
  const { t } = useTranslation('video')
  const largest = useAppWindow().isLow ? 1 : undefined
  const { text, roman, isPhrase, isLoading, meaning } = useMeaning(line, selection)
  const shown = meaning || (isPhrase ? '' : text)
  return (
    <ScrollView key={text} style={styles.meaning} aria-live="polite" tabIndex={0}>
      {isLoading && (
        <AppText variant="label" weight="regular" color="inkFaint" style={styles.loading}>
          {t('subtitle.loadingTranslation')}
        </AppText>
      )}
      {!!shown && (
        <AppText
          variant={isPhrase ? 'label' : 'heading'}
          weight="semibold"
          maxFontSizeMultiplier={largest}
          style={styles.highlighted}
          testID="subtitle-meaning"
        >
          {shown}
        </AppText>
      )}
      <AppText variant="caption" color="inkSoft" testID="subtitle-roman">
        {roman}
      </AppText>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  foot: {
    flex: 1,
    flexDirection: 'row',
    gap: spacing.sm,
    marginTop: spacing.xs,
    paddingTop: spacing.sm,
    borderTopWidth: 1,
    borderTopColor: semanticColors.line,
  },
  hint: { flex: 1, alignSelf: 'flex-start' },
  meaning: { flex: 1 },
  loading: { fontStyle: 'italic' },
  highlighted: { color: clipColors.highlight },
  speak: {
    alignSelf: 'flex-end',
    maxWidth: '48%',
    minHeight: touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.md,
    borderRadius: radius.full,
    ...outline,
    borderColor: semanticColors.lineStrong,
  },
  speakChosen: { backgroundColor: clipColors.highlight, borderColor: clipColors.highlight },
  speakLabel: { flexShrink: 1 },
})
