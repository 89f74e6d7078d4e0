import { memo, type RefObject, useCallback, useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { withKoreanName } from '@/characters/withKoreanName'
import { getTranslated } from '@/core/contentTranslation'
import type { SimulationOption } from '@/courses/simulationRecords'
import { AppText } from '@/ui/AppText'
import { fadeIn } from '@/ui/entrances'
import { MovingView } from '@/ui/moving'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, shadow, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { useFollowingFocus } from '@/ui/useFollowingFocus'
import { getSegmentContent } from '../model/segmentContent'
import type { SimulationEvent } from '../model/simulationRun'
import { getCurrentSegment, isRunning, type SimulationState } from '../model/simulationState'
import { MicrophoneIcon } from './runIcons'
import { SegmentContentOverlayKaraokeBlock } from './SegmentContentOverlayKaraokeBlock'
import { SegmentContentOverlayOptionCard } from './SegmentContentOverlayOptionCard'

const KARAOKE_UPDATE_INTERVAL_MS = 100
const ASKING_LINE_TOP = 0.47

export type SegmentContentOverlayProps = {
  state: SimulationState
  /** The film's time is read from here, so that only this view is drawn again while it plays. */
  currentTimeRef: RefObject<number>
  showRoman: boolean
  repetitionCount: number
  send: (event: SimulationEvent) => void
}

/** The time of the present take. Until it has been sampled, that is the take's start. */
function useSampledTime(state: SimulationState, timeRef: RefObject<number>): number {
  const takeId = state.take?.id
  const isMoving = isRunning(state)
  const [sample, setSample] = useState({ takeId, time: timeRef.current })
  useEffect(() => {
    if (!isMoving) return
    const timer = setInterval(() => setSample({ takeId, time: timeRef.current }), KARAOKE_UPDATE_INTERVAL_MS)
    return () => clearInterval(timer)
  }, [isMoving, takeId, timeRef])
  return sample.takeId === takeId ? sample.time : 0
}

/** What the learner reads and touches over the film: the line, the replies, or the call to speak. */
export const SegmentContentOverlay = memo(function SegmentContentOverlay(props: SegmentContentOverlayProps) {
  const { state, send } = props
  const { t } = useTranslation('video')
  const { width, height, isLow } = useAppWindow()
  const insets = useSafeAreaInsets()
  const { caption, options, teachingPrompt } = getSegmentContent(
    state,
    useSampledTime(state, props.currentTimeRef),
  )
  const onSelect = useCallback((option: number) => send({ type: 'SELECT_OPTION', option }), [send])
  const replayEvent = caption?.replay === 'previous' ? 'START_PREVIOUS_AI_REPLAY' : 'START_REPLAY_MODE'
  const bottom = height * 0.05 + insets.bottom - (teachingPrompt ? 20 : 0)
  const room = { paddingHorizontal: width * 0.07, paddingBottom: Math.max(0, bottom) }
  /** A line that asks stands apart from the replies, unless these need the room. */
  const isAsking = caption && options && { minHeight: height * (1 - ASKING_LINE_TOP) }
  return (
    <ScrollView
      bounces={false}
      showsVerticalScrollIndicator={false}
      style={[styles.band, { maxHeight: height - insets.top - 72 }]}
      contentContainerStyle={[styles.stack, styles.spread, room, isAsking]}
    >
      {caption && (
        <SegmentContentOverlayKaraokeBlock
          badgeLabel={withKoreanName(
            getTranslated(caption.segment.speakerName, caption.segment.speakerName_i18n) ||
              state.metadata?.characterName ||
              t('gestures.charactersTurn'),
          )}
          segment={caption.segment}
          currentTime={caption.time}
          showRoman={props.showRoman}
          isSmall={Boolean(options) && isLow}
          onReplay={caption.replay && (() => send({ type: replayEvent }))}
        />
      )}
      {options && (
        <Replies
          key={state.history.length}
          options={getCurrentSegment(state)?.nextOptions ?? []}
          hasTitle={options.hasTitle}
          repetitionCount={props.repetitionCount}
          onSelect={onSelect}
        />
      )}
      {teachingPrompt && (
        <SegmentContentOverlayTeachingPrompt
          disabled={!teachingPrompt.isEnabled}
          onPress={() => send({ type: 'OPEN_TEACHING_PRACTICE' })}
        />
      )}
    </ScrollView>
  )
})

type RepliesProps = {
  options: SimulationOption[]
  hasTitle: boolean
  repetitionCount: number
  onSelect: (number: number) => void
}

function Replies({ options, hasTitle, ...card }: RepliesProps) {
  const { t } = useTranslation('video')
  const list = useFollowingFocus()
  const title = t('simulation.pickOneAnswer')
  return (
    <MovingView style={fadeIn}>
      <View ref={list} collapsable={false} role="group" aria-label={title} style={styles.stack}>
        {hasTitle && (
          <AppText weight="semibold" color="white" style={styles.title}>
            {title}
          </AppText>
        )}
        {options.map((option, place) => (
          <SegmentContentOverlayOptionCard key={place} option={option} number={place + 1} {...card} />
        ))}
      </View>
    </MovingView>
  )
}

function SegmentContentOverlayTeachingPrompt({
  disabled,
  onPress,
}: {
  disabled: boolean
  onPress: () => void
}) {
  const { t } = useTranslation('video')
  return (
    <View style={styles.prompt}>
      <View style={styles.title}>
        <AppText variant="heading" weight="bold" color="white" center>
          {t('simulation.run.yourTurn')}
        </AppText>
        <AppText variant="label" color="lineStrong" center>
          {t('simulation.run.tapAndSay')}
        </AppText>
      </View>
      <PressableScale
        accessibilityLabel={t('simulation.run.tapAndSay')}
        disabled={disabled}
        onPress={onPress}
        style={styles.microphone}
        testID="btn-simulation-teaching-prompt"
      >
        <MicrophoneIcon size={34} color={semanticColors.ink} />
      </PressableScale>
    </View>
  )
}

const styles = StyleSheet.create({
  band: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  stack: { gap: 12 },
  spread: { justifyContent: 'space-between' },
  title: {
    alignSelf: 'center',
    overflow: 'hidden',
    paddingHorizontal: spacing.lg,
    paddingVertical: 6,
    borderRadius: radius.lg,
    backgroundColor: 'rgba(20, 17, 18, 0.72)',
  },
  prompt: { alignItems: 'center', gap: 18 },
  microphone: {
    width: 84,
    height: 84,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
    backgroundColor: semanticColors.white,
    ...shadow.raised,
  },
})
