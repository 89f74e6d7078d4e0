import { useMemo, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { isE2EEnvironment } from '@/core/buildEnv'
import { PronunciationAssessmentModal } from '@/speech/PronunciationAssessmentModal'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { CloseIcon } from '@/ui/icons'
import { ProgressTrack } from '@/ui/ProgressTrack'
import { semanticColors } from '@/ui/semanticColors'
import { spacing } from '@/ui/tokens'
import { useFollowingFocus } from '@/ui/useFollowingFocus'
import { useSystemBack } from '@/ui/useSystemBack'
import { useTouchShield } from '@/ui/useTouchShield'
import { getMaskedCharIndexes } from '../model/reviewMasking'
import {
  getReviewSessionProgress,
  type ReviewItemState,
  type ReviewSessionEvent,
} from '../model/reviewSession'

type ReviewItemProps = {
  state: ReviewItemState
  send: (event: ReviewSessionEvent) => void
  onPlayAnswer: (url: string) => Promise<void>
  onBack: () => void
}

/** One word or sentence of a batch, with as much hidden as its stage asks for. */
export function ReviewItem({ state, send, onPlayAnswer, onBack }: ReviewItemProps) {
  const { t } = useTranslation(['review', 'common'])
  const { top, bottom } = useSafeAreaInsets()
  const { batch, index, revealed, hasTried, isPassed, result } = state
  const item = batch[index]!
  const { id: unitId, surface, definition, audio_url } = item.lexicalUnit
  const masked = useMemo(() => getMaskedCharIndexes(item, revealed), [item, revealed])
  const [showing, setShowing] = useState(0)
  const card = useFollowingFocus(unitId)
  useTouchShield(unitId)
  useSystemBack(onBack)

  const moveOn = () => send({ type: 'movedOn', unitId })
  /** Only the question for the microphone closes. That counts as an attempt, so that there is a way on. */
  const declineMicrophone = () => {
    setShowing(showing + 1)
    send({ type: 'attempted', unitId, isCorrect: false, score: null })
  }

  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
      {isE2EEnvironment() && (
        <AppText variant="caption" style={[styles.testLabel, { top }]}>
          ReviewSession
        </AppText>
      )}
      <View style={styles.head}>
        <IconButton
          icon={CloseIcon}
          label={t('common:buttons.close')}
          color={semanticColors.inkSoft}
          size={28}
          onPress={onBack}
          testID="btn-review-close"
        />
        <ProgressTrack percent={getReviewSessionProgress(index, batch.length) * 100} />
        <AppText variant="label" color="inkSoft" center style={styles.place} testID="review-place">
          {index + 1}/{batch.length}
        </AppText>
      </View>
      <ScrollView contentContainerStyle={styles.body}>
        <View ref={card} collapsable={false}>
          <PronunciationAssessmentModal
            key={`${unitId}:${showing}`}
            visible
            variant="embedded"
            mode="light"
            context="review_session"
            resultPillVariant="default"
            hideScoreOverlay
            koreanText={surface}
            englishText={definition}
            headerResult={result}
            maskedCharIndexes={masked}
            onRevealMaskedChar={(position) => send({ type: 'revealed', unitId, position })}
            repeatLabel={t('reviewSession.playAnswer')}
            onRetry={() => onPlayAnswer(audio_url)}
            onResult={({ isCorrect, score }) => send({ type: 'attempted', unitId, isCorrect, score })}
            onSkip={moveOn}
            onClose={declineMicrophone}
            testID="screen-review-session"
          />
        </View>
      </ScrollView>
      <View style={styles.foot}>
        {hasTried && (
          <Button
            title={t('reviewSession.next')}
            kind={isPassed ? 'success' : 'dark'}
            onPress={moveOn}
            testID="btn-review-next"
          />
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // By which tests outside a browser know the screen.
  testLabel: { position: 'absolute', left: 4, fontSize: 9, lineHeight: 12, pointerEvents: 'none' },
  head: { flexDirection: 'row', alignItems: 'center', height: 56, paddingHorizontal: spacing.sm },
  place: { minWidth: 52 },
  body: {
    flexGrow: 1,
    justifyContent: 'center',
    paddingHorizontal: spacing.screen,
    paddingVertical: spacing.sm,
  },
  // Its place is kept, so that nothing moves under the finger.
  foot: { minHeight: 80, paddingTop: spacing.sm, paddingHorizontal: spacing.screen },
})
