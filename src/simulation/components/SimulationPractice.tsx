import { getSegmentTranslation } from '@/core/contentTranslation'
import { VideoSimulationPronunciationModal } from '@/speech/VideoSimulationPronunciationModal'
import type { SimulationScreenController } from '../hooks/useVideoSimulationScreenController'
import { getTeachingTimings, isTeachingSegment } from '../model/segmentClock'
import { getCurrentSegment, isRunning } from '../model/simulationState'

/** Saying the chosen reply, or the expression that is being taught, over the film. */
export function SimulationPractice({ screen }: { screen: SimulationScreenController }) {
  const { state, send, settings, progress } = screen
  const { practice, take } = state
  const segment = getCurrentSegment(state)
  const isTeaching = isTeachingSegment(segment)
  const line = isTeaching ? segment : segment?.nextOptions[(practice?.option ?? 0) - 1]
  if (!practice || !take || !segment || !line) return null

  const tell = (type: 'CLOSE_PRACTICE' | 'CONTINUE' | 'START_RECORDING' | 'REPLAY_REFERENCE') => () =>
    send({ type, practice: practice.id })
  const { audioSegmentIndex, ...sample } = screen.sample
  return (
    <VideoSimulationPronunciationModal
      key={practice.id}
      visible
      onClose={tell('CLOSE_PRACTICE')}
      onContinue={tell('CONTINUE')}
      onPauseVideo={tell('START_RECORDING')}
      onPronunciationComplete={(result) =>
        send({ type: 'RECORD_PRONUNCIATION_RESULT', practice: practice.id, result })
      }
      onAttemptComplete={screen.trackPronunciationAttemptComplete}
      koreanText={line.sentence}
      englishText={getSegmentTranslation(line) ?? ''}
      romanText={settings.showRoman ? line.roman : ''}
      words={isTeaching ? getTeachingTimings(segment) : line.words}
      showRoman={settings.showRoman}
      playbackSpeed={settings.playbackSpeed}
      videoId={screen.params.videoId}
      sceneId={screen.sceneId ?? undefined}
      segmentIndex={audioSegmentIndex}
      optionIndex={practice.option}
      updatedAt={state.metadata?.updatedAt}
      isPreviousSegment={progress.isPreviousSegment}
      repetitionCount={progress.repetitionCount}
      {...sample}
      {...(isTeaching && {
        isTeachingReferenceMode: true,
        isTeachingReadyToRecord: take.isOver,
        externalKaraokeEnabled: isRunning(state),
        externalKaraokeTimeRef: screen.currentTimeRef,
        externalKaraokeEndTime: take.to,
        onReplayReferenceAudio: tell('REPLAY_REFERENCE'),
      })}
    />
  )
}
