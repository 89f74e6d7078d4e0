import { memo, type RefObject } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { LinearGradient } from '@/ui/LinearGradient'
import { spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { useFollowingFocus } from '@/ui/useFollowingFocus'
import { MicrophonePermissionCard } from './components/MicrophonePermissionCard'
import { VideoSimulationPronunciationFooter } from './components/VideoSimulationPronunciationFooter'
import { VideoSimulationPronunciationSpeechCard } from './components/VideoSimulationPronunciationSpeechCard'
import { type PausedVideo, usePausedVideo } from './hooks/usePausedVideo'
import { useVideoSimulationPronunciationModalController } from './hooks/useVideoSimulationPronunciationModalController'
import type { PronunciationAttempt, PronunciationCompletion, SegmentWordTiming } from './types'

export type VideoSimulationPronunciationModalProps = {
  /** Mounted only while true; every showing starts afresh. */
  visible: boolean
  /** A press beside the card. */
  onClose: () => void
  /** The learner moves on: after a pass, with "Next" or "Skip", or with "I can't speak now". */
  onContinue: () => Promise<void> | void
  /** The last score, just before `onContinue`. Not called when there is none. */
  onPronunciationComplete?: (completion: PronunciationCompletion) => void
  /** The sentence; "_" is a blank. */
  koreanText: string
  englishText?: string
  /** Empty: no romanization line. */
  romanText?: string
  /** Romanization of what was heard. */
  showRoman?: boolean
  /** Timings on the clock of the sample. */
  words?: SegmentWordTiming[]
  videoId?: string
  segmentIndex?: number
  optionIndex?: number
  sceneId?: string
  preloadedAudioUrl?: string
  /** Given: a button plays the sentence slowly. */
  preloadedSlowAudioUrl?: string
  /** A download of the sample that is still going on. */
  preloadPromise?: Promise<unknown>
  /** The sample's file can't be played. */
  onSampleAudioError?: () => void
  /** Play the sample on opening; on unless the host plays the reference itself. */
  shouldAutoPlaySampleAudio?: boolean
  playbackSpeed?: number
  updatedAt?: string | number
  /** The line is said again: some words are hidden, more with each repetition. */
  isPreviousSegment?: boolean
  repetitionCount?: number
  /** Before a recording starts. */
  onPauseVideo?: () => Promise<void> | void
  /** Before a replay, and when the practice closes without going on. */
  onResumeVideo?: () => Promise<void> | void
  /** A teaching sentence, whose reference the host plays. */
  isTeachingReferenceMode?: boolean
  isTeachingReadyToRecord?: boolean
  onReplayReferenceAudio?: () => Promise<void> | void
  /** The words follow the host's playback, in seconds. */
  externalKaraokeEnabled?: boolean
  externalKaraokeTimeRef?: RefObject<number>
  externalKaraokeEndTime?: number
  /** Once for every finished attempt, when video, segment and option are known. */
  onAttemptComplete?: (attempt: PronunciationAttempt) => void
  /** Points to the slow replay while it is not empty. */
  coachHintText?: string
  onCoachHintDismiss?: () => void
  /** Given: the card has a button for the notes. */
  onNotesPress?: () => void
  /** From here down a press beside the card closes the practice. */
  backdropPressTopOffset?: number
}

const DEFAULT_PRESS_TOP = 100
/** Where the card begins, unless a long sentence needs more room. */
const CARD_TOP = 0.47
/** The white texts at the foot can be read on a bright film too. */
const SHADE = ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.5)', 'rgba(0, 0, 0, 0.6)']

/** Saying one line of a simulation or a drama, over its video. */
export const VideoSimulationPronunciationModal = memo(function VideoSimulationPronunciationModal(
  props: VideoSimulationPronunciationModalProps,
) {
  return props.visible ? <Opened {...props} /> : null
})

function Opened(props: VideoSimulationPronunciationModalProps) {
  const video = usePausedVideo(props.onPauseVideo, props.onResumeVideo)
  const { videoId, segmentIndex, optionIndex, koreanText } = props
  // Another line is another practice, also while the modal stays open.
  return <Practice key={[videoId, segmentIndex, optionIndex, koreanText].join()} {...props} video={video} />
}

function Practice({ video, ...props }: VideoSimulationPronunciationModalProps & { video: PausedVideo }) {
  const controller = useVideoSimulationPronunciationModalController(props, video)
  const { height, width, isTight } = useAppWindow()
  const { bottom } = useSafeAreaInsets()
  const { coachHintText, onCoachHintDismiss, onClose, backdropPressTopOffset = DEFAULT_PRESS_TOP } = props
  const hasCoach = !!coachHintText
  const layer = useFollowingFocus()
  return (
    <View ref={layer} style={styles.layer} testID="modal-simulation-pronunciation">
      <LinearGradient colors={SHADE} style={styles.shade} />
      {hasCoach && <View style={styles.coachShade} testID="simulation-pronunciation-coach-backdrop" />}
      <Pressable
        accessibilityElementsHidden
        importantForAccessibility="no"
        tabIndex={-1}
        disabled={controller.isTeachingReferenceMode && !hasCoach}
        onPress={hasCoach ? onCoachHintDismiss : onClose}
        style={[styles.backdrop, { top: Math.max(0, backdropPressTopOffset) }]}
        testID={
          hasCoach
            ? 'simulation-pronunciation-coach-dismiss-layer'
            : 'simulation-pronunciation-backdrop-pressable'
        }
      />
      <View style={[styles.column, { paddingHorizontal: width * 0.05, paddingBottom: bottom + spacing.sm }]}>
        <View
          style={[
            styles.room,
            { flexBasis: height * CARD_TOP },
            // The card's texts scroll only once this is used up.
            isTight && { flexShrink: 1000, minHeight: backdropPressTopOffset },
          ]}
        />
        <VideoSimulationPronunciationSpeechCard {...props} controller={controller} />
        <View style={styles.rest} />
        <VideoSimulationPronunciationFooter {...props} controller={controller} />
      </View>
      {controller.permissionVariant && (
        <MicrophonePermissionCard
          variant={controller.permissionVariant}
          onAllow={controller.handleAllowMicrophone}
          onClose={controller.handleClosePermission}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 900, pointerEvents: 'box-none' },
  shade: { ...StyleSheet.absoluteFill, top: '50%', pointerEvents: 'none' },
  coachShade: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.72)', pointerEvents: 'none' },
  backdrop: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  column: { flex: 1, pointerEvents: 'box-none' },
  room: { flexGrow: 0, flexShrink: 1, pointerEvents: 'none' },
  rest: { flexGrow: 1, minHeight: spacing.sm, pointerEvents: 'none' },
})
