import flame from '@assets/flame.png'
import Heart from 'lucide-react-native/icons/heart'
import { type ReactNode, useMemo } from 'react'
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native'
import { LearnedTotal } from '@/courses/LearnedTotal'
import { AppText } from '@/ui/AppText'
import { Image } from '@/ui/Image'
import { icon } from '@/ui/icons'
import { play } from '@/ui/keyframes'
import { MovingView } from '@/ui/moving'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { outline, radius, shadow, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import type { LearnedTotals } from '@/vocabulary/useLearnedWords'
import * as entering from './components/summaryMotion'

const HeartIcon = icon(Heart)
const HEART_SIZE = 24

/** Which part of something is filled, and in how many milliseconds the rest will be: never, while that isn't given. */
export type Filling = { part: number; leftMs?: number }

export type SimulationCompleteContentProps = {
  sceneTitle?: string
  avatarUrl: string | null
  backgroundImageUrl?: string | null
  /** 0 to 100: how far the episode is. */
  progressPercent: number
  /** 0 to 1: the fill of the button. */
  progress: Filling
  /** Null while it isn't known. */
  stats: LearnedTotals | null
  currentStreak: number | null
  showNextEpisodeCard: boolean
  nextEpisodeTitle: string | null
  /** What comes next, in a few words. */
  nextEpisodeCaption?: string
  nextEpisodeThumbnailUrl: string | null
  showStartReviewButton?: boolean
  onSkip: () => void
  onStartReview: () => void
  insetsTop: number
  insetsBottom: number
  /** Of the namespace "course". */
  t: (key: string) => string
}

/** What a learner sees after a scene's conversation or an episode. */
export function SimulationCompleteContent(props: SimulationCompleteContentProps) {
  const { sceneTitle = '', avatarUrl, backgroundImageUrl, stats, currentStreak, t } = props
  const { isLow } = useAppWindow()
  const percent = `${props.progressPercent}%` as const
  return (
    <View style={styles.screen} testID="screen-simulation-complete">
      {backgroundImageUrl ? (
        <>
          <Image source={backgroundImageUrl} alt="" blurRadius={16} style={StyleSheet.absoluteFill} />
          <View style={styles.veil} />
        </>
      ) : null}
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[
          styles.content,
          isLow && styles.lowContent,
          { paddingTop: props.insetsTop + (isLow ? spacing.xl : 44) },
        ]}
      >
        <MovingView style={entering.titleEntering}>
          <AppText variant="title" center accessibilityRole="header">
            {sceneTitle}
          </AppText>
          <AppText variant="heading" color="pointDeep" center>
            {t('simulationComplete.complete')}
          </AppText>
        </MovingView>
        <MovingView style={[styles.avatar, isLow && styles.lowAvatar, entering.avatarEntering]}>
          {avatarUrl ? <Image source={avatarUrl} alt="" contentPosition={FACE} style={styles.fill} /> : null}
        </MovingView>
        <MovingView
          accessibilityRole="progressbar"
          accessibilityLabel={t('simulationComplete.episodeProgress')}
          aria-valuenow={Math.round(props.progressPercent)}
          style={[styles.track, entering.progressEntering]}
        >
          <View style={[styles.done, { width: percent }]} />
          <MovingView style={[styles.heart, { left: percent }, entering.heartBeatEntering]}>
            <HeartIcon size={HEART_SIZE} color={semanticColors.white} fill={semanticColors.point} />
          </MovingView>
        </MovingView>
        <View style={styles.stats}>
          <MovingView style={[styles.stat, entering.statCard1Entering]}>
            <Stat label={t('simulationComplete.words')}>
              <LearnedTotal
                {...FIGURE}
                total={stats?.total_words}
                added={stats?.new_words}
                testID="summary-words"
              />
            </Stat>
          </MovingView>
          <MovingView style={[styles.stat, entering.statCard2Entering]}>
            <Stat label={t('simulationComplete.phrases')}>
              <LearnedTotal
                {...FIGURE}
                total={stats?.total_phrases}
                added={stats?.new_phrases}
                testID="summary-phrases"
              />
            </Stat>
          </MovingView>
          <MovingView style={[styles.stat, entering.statCard3Entering]}>
            <Stat label={t('simulationComplete.streak')}>
              <Image source={flame} alt="" contentFit="contain" style={styles.flame} />
              <AppText {...FIGURE}>{currentStreak ?? '–'}</AppText>
            </Stat>
          </MovingView>
        </View>
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: Math.max(props.insetsBottom, spacing.lg) }]}>
        {props.showNextEpisodeCard && props.nextEpisodeTitle ? <NextEpisodeCard {...props} /> : null}
        {props.showStartReviewButton !== false && <StartReviewButton {...props} />}
      </View>
    </View>
  )
}

/** Where an upright still has its face. */
const FACE = { top: '22%', left: '50%' }

const FIGURE = { variant: 'display', color: 'point' } as const

function Stat({ label, children }: { label: string; children: ReactNode }) {
  return (
    <>
      <View style={styles.value}>{children}</View>
      <AppText variant="label" weight="bold" center maxFontSizeMultiplier={1.15}>
        {label}
      </AppText>
    </>
  )
}

function NextEpisodeCard(props: SimulationCompleteContentProps) {
  const picture = props.nextEpisodeThumbnailUrl || props.avatarUrl
  return (
    <MovingView style={entering.nextCardEntering}>
      <PressableScale
        onPress={props.onSkip}
        style={styles.next}
        testID="btn-simulation-complete-next-episode"
      >
        {picture ? <Image source={picture} alt="" contentPosition={FACE} style={styles.nextPicture} /> : null}
        <View style={styles.nextTexts}>
          <AppText weight="semibold" numberOfLines={2}>
            {props.nextEpisodeTitle}
          </AppText>
          {props.nextEpisodeCaption ? (
            <AppText variant="caption" color="inkSoft" numberOfLines={3}>
              {props.nextEpisodeCaption}
            </AppText>
          ) : null}
          <AppText variant="label" weight="bold" color="pointDeep">
            {props.t('simulationComplete.skipToNextEpisode')}
          </AppText>
        </View>
      </PressableScale>
    </MovingView>
  )
}

/** It tells the time, so it moves for those who ask for less motion too. */
const fill = ({ part, leftMs }: Filling): ViewStyle =>
  leftMs === undefined
    ? { transform: [{ scaleX: part }] }
    : play({ 0: { transform: [{ scaleX: part }] }, [leftMs]: { transform: [{ scaleX: 1 }] } })

function StartReviewButton({ progress, onStartReview, t }: SimulationCompleteContentProps) {
  const filled = useMemo(() => fill(progress), [progress])
  return (
    <MovingView style={entering.ctaButtonEntering}>
      <PressableScale
        onPress={onStartReview}
        style={styles.start}
        testID="btn-simulation-complete-start-review"
      >
        <MovingView style={[styles.startFill, filled]} />
        <AppText variant="heading" weight="bold" color="white" center>
          {t('simulationComplete.startReviewQuiz')}
        </AppText>
      </PressableScale>
    </MovingView>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: semanticColors.white },
  fill: { flex: 1 },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(255, 255, 255, 0.82)' },
  content: { flexGrow: 1, justifyContent: 'center', gap: spacing.xxl, padding: spacing.screen },
  lowContent: { gap: spacing.screen },
  avatar: {
    width: 164,
    height: 164,
    alignSelf: 'center',
    overflow: 'hidden',
    borderRadius: radius.full,
    backgroundColor: semanticColors.disabled,
    ...shadow.raised,
  },
  lowAvatar: { width: 120, height: 120 },
  track: {
    height: 10,
    marginHorizontal: spacing.md,
    borderRadius: radius.full,
    backgroundColor: semanticColors.pointSoft,
  },
  done: {
    flex: 1,
    borderTopLeftRadius: radius.full,
    borderBottomLeftRadius: radius.full,
    backgroundColor: semanticColors.point,
  },
  heart: { position: 'absolute', top: (10 - HEART_SIZE) / 2, marginLeft: -HEART_SIZE / 2 },
  stats: { flexDirection: 'row', gap: spacing.sm },
  stat: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: spacing.md,
    borderRadius: radius.lg,
    backgroundColor: semanticColors.white,
    ...outline,
  },
  value: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  flame: { width: 28, height: 28 },
  footer: { gap: spacing.md, paddingHorizontal: spacing.screen },
  next: {
    flexDirection: 'row',
    overflow: 'hidden',
    borderRadius: radius.lg,
    backgroundColor: semanticColors.white,
    ...outline,
  },
  nextPicture: { width: 88, minHeight: 88, backgroundColor: semanticColors.disabled },
  nextTexts: {
    flex: 1,
    justifyContent: 'center',
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
  },
  start: {
    minHeight: 56,
    justifyContent: 'center',
    overflow: 'hidden',
    paddingHorizontal: spacing.md,
    borderRadius: radius.lg,
    backgroundColor: semanticColors.point,
  },
  startFill: {
    ...StyleSheet.absoluteFill,
    transformOrigin: 'left',
    backgroundColor: semanticColors.pointDeep,
  },
})
