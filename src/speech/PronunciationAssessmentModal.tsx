import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppModal } from '@/platform/modal'
import { fadeIn, slideUp } from '@/ui/entrances'
import { MovingView } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { radius, shadow, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { PronunciationAssessmentModalContent } from './components/PronunciationAssessmentModalContent'
import { PronunciationScoreDisplay } from './components/PronunciationScoreDisplay'
import {
  type PronunciationAssessmentController,
  usePronunciationAssessmentModalController,
} from './hooks/usePronunciationAssessmentModalController'
import type { PronunciationContext, PronunciationResult, SegmentReplay, WordAlignmentEntry } from './types'

export type PronunciationAssessmentModalProps = {
  /** Mounted only while true; every showing starts afresh. */
  visible: boolean
  koreanText: string
  romanText?: string
  englishText?: string
  /** The practice closes itself: close button, backdrop, system back, a skip without `onSkip`, auto close. */
  onClose: () => void
  /** Called right after `onClose`. */
  onContinue?: () => void
  /** The learner begins an attempt. */
  onStart?: () => void
  /** Once for every finished attempt; the score is null when it ended with an error or in silence. */
  onResult?: (result: PronunciationResult) => void
  autoStart?: boolean
  /** Closes 1.5 seconds after a right answer. */
  autoCloseOnSuccess?: boolean
  mode?: 'dark' | 'light'
  /** A sheet over the screen, or a card inside it. */
  variant?: 'modal' | 'embedded'
  context?: PronunciationContext
  disableFeedbackSound?: boolean
  /** No second attempt once there is a result. Silence and errors don't use it up. */
  singleAttempt?: boolean
  /** Plays the caller's own recording of the sentence; offered as a replay button. */
  onRetry?: () => Promise<void> | void
  /** Plays the passage again that holds the sentence; offered as a replay button. */
  onReplay?: SegmentReplay
  resultPillVariant?: 'simulation' | 'default'
  hideScoreOverlay?: boolean
  /** The caller says by itself how the attempt went. */
  hideHeader?: boolean
  /**
   * Offers "I can't speak now" after a failed attempt, or from the start. Without a recogniser it is always
   * offered.
   */
  showSkip?: boolean | 'always'
  skipLabel?: string
  onSkip?: () => void
  showTranslationWordMapping?: boolean
  wordAlignment?: WordAlignmentEntry[]
  /** Show the romanization at once, not only when it is touched; else lessons do. */
  showRoman?: boolean
  compact?: boolean
  /** The caller's own sound is playing: no recording meanwhile. */
  isAudioPlaying?: boolean
  /** A result shown as a bar in place of the header. */
  headerResult?: { isCorrect: boolean; score: number }
  /** Characters that stay hidden until they are heard. */
  maskedCharIndexes?: ReadonlySet<number>
  onRevealMaskedChar?: (index: number) => void
  /** The name of the replay button. */
  repeatLabel?: string
  testID?: string
  accessibilityLabel?: string
}

/** The ring with the score, and with the space below it. */
const SCORE = 120
const SCORE_ROOM = 132

/** The practice of one sentence: hear it, say it, see word by word what was understood. */
export function PronunciationAssessmentModal(props: PronunciationAssessmentModalProps) {
  return props.visible ? <Showing {...props} /> : null
}

function Showing(props: PronunciationAssessmentModalProps) {
  const controller = usePronunciationAssessmentModalController(props)
  const { height } = useAppWindow()
  const { bottom } = useSafeAreaInsets()
  const { t } = useTranslation('common')
  const { mode = 'dark', variant = 'modal', compact, headerResult, testID, accessibilityLabel } = props
  const [sheetHeight, setSheetHeight] = useState(0)
  const isDark = mode === 'dark'
  /** Above the sheet: where that is little, the ring is smaller. */
  const room = height - sheetHeight
  const scoreScale = Math.min(1, room / SCORE_ROOM)
  const content = <PronunciationAssessmentModalContent {...props} controller={controller} />

  if (variant === 'embedded') {
    return (
      <View role="group" accessibilityLabel={accessibilityLabel} style={styles.embedded} testID={testID}>
        <View
          style={[
            isDark ? styles.dark : styles.light,
            !compact && styles.card,
            (headerResult || controller.permissionVariant) && styles.clipped,
          ]}
        >
          {content}
        </View>
        <ScoreOverlay {...props} controller={controller} top={24} />
      </View>
    )
  }
  return (
    <AppModal visible onRequestClose={controller.handleClose} testID={testID}>
      <MovingView style={[styles.backdrop, fadeIn]}>
        <Pressable
          role="button"
          accessibilityLabel={t('buttons.close')}
          onPress={controller.handleClose}
          style={styles.fill}
          testID="pronunciation-assessment-backdrop"
        />
      </MovingView>
      <View style={styles.sheetPlace}>
        <MovingView
          onLayout={(event) => setSheetHeight(event.nativeEvent.layout.height)}
          style={[
            styles.sheet,
            isDark ? styles.dark : styles.light,
            { maxHeight: height * 0.85, paddingBottom: bottom },
            slideUp,
          ]}
        >
          {content}
        </MovingView>
      </View>
      <ScoreOverlay
        {...props}
        controller={controller}
        top={Math.min(height * 0.2, Math.max(room - SCORE_ROOM, (room - SCORE * scoreScale) / 2))}
        scale={scoreScale}
      />
    </AppModal>
  )
}

function ScoreOverlay({
  controller,
  hideScoreOverlay,
  top,
  scale = 1,
}: PronunciationAssessmentModalProps & {
  controller: PronunciationAssessmentController
  top: number
  scale?: number
}) {
  const { finalScore } = controller.state
  if (hideScoreOverlay || finalScore === null) return null
  return (
    <View style={[styles.score, { top, transform: [{ scale }] }]}>
      <PronunciationScoreDisplay pronScore={finalScore} />
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.8)' },
  sheetPlace: {
    flex: 1,
    justifyContent: 'flex-end',
    alignItems: 'center',
    paddingHorizontal: spacing.sm,
    pointerEvents: 'box-none',
  },
  sheet: {
    width: '100%',
    maxWidth: 500,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    overflow: 'hidden',
    ...shadow.sheet,
  },
  dark: { backgroundColor: '#1C1C1E' },
  light: { backgroundColor: semanticColors.white },
  embedded: { width: '100%' },
  card: { borderRadius: radius.xl, borderWidth: 1, borderColor: semanticColors.line, ...shadow.card },
  clipped: { overflow: 'hidden' },
  score: {
    position: 'absolute',
    left: 0,
    right: 0,
    zIndex: 10,
    alignItems: 'center',
    pointerEvents: 'none',
    transformOrigin: 'top',
  },
})
