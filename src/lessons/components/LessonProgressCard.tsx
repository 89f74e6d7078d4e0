import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { LessonWithProgress } from '@/core/records/lesson'
import { AppText } from '@/ui/AppText'
import { MovingView } from '@/ui/moving'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, shadow, spacing } from '@/ui/tokens'
import { unlessStill } from './cardMotion'
import { ChevronRightIcon } from './icons'

const states = {
  completed: { textKey: 'list.completed', ground: '#D2FFB6' },
  in_progress: { textKey: 'list.ongoing', ground: '#FFF4C7' },
  open: { textKey: 'list.notStarted', ground: '#F4F4F4' },
}

type LessonProgressCardProps = {
  lesson: LessonWithProgress
  dayNumber: number
  onPress: (lesson: LessonWithProgress) => void
}

/** A lesson of the list, with how far the learner has come. */
export function LessonProgressCard({ lesson, dayNumber, onPress }: LessonProgressCardProps) {
  const { t } = useTranslation('lessons')
  const status = lesson.progress?.status
  const tint = lesson.tags?.[0]?.color
  const state = states[status === 'completed' || status === 'in_progress' ? status : 'open']
  return (
    <PressableScale
      accessibilityLabel={t('list.dayTitle', { day: dayNumber, title: lesson.title })}
      accessibilityHint={t(state.textKey)}
      onPress={() => onPress(lesson)}
      style={styles.card}
      testID={`lesson-card-${lesson.id}`}
    >
      <View style={[styles.tile, tint ? { backgroundColor: `${tint}66` } : undefined]}>
        <AppText style={styles.emoji}>{lesson.emoji || 'ㅏ'}</AppText>
      </View>
      <View style={styles.texts}>
        <AppText variant="caption" color="inkFaint" style={styles.day}>
          {t('list.day', { day: dayNumber })}
        </AppText>
        <AppText weight="semibold" numberOfLines={2} style={styles.title}>
          {lesson.title}
        </AppText>
        <View style={styles.row}>
          <View style={[styles.state, { backgroundColor: state.ground }]}>
            <AppText variant="caption" testID="lesson-card-status">
              {t(state.textKey)}
            </AppText>
          </View>
          <ChevronRightIcon size={20} color={semanticColors.inkFaint} />
        </View>
      </View>
    </PressableScale>
  )
}

const pulse = unlessStill({
  animationName: { from: { opacity: 0.7 }, to: { opacity: 0.35 } },
  animationDuration: '800ms',
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
})

/** The place of a lesson that is on its way. */
export function LessonSkeleton() {
  return <MovingView style={[styles.card, styles.skeleton, pulse]} />
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: spacing.lg,
    padding: spacing.md,
    borderRadius: radius.xl,
    backgroundColor: semanticColors.white,
    ...shadow.card,
  },
  skeleton: { height: 112, opacity: 0.6, backgroundColor: semanticColors.line },
  tile: {
    width: 88,
    height: 88,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.lg,
    backgroundColor: semanticColors.pointSoft,
  },
  emoji: { fontSize: 42, lineHeight: 56 },
  texts: { flex: 1, justifyContent: 'space-between' },
  day: { fontStyle: 'italic' },
  title: { lineHeight: 22 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  state: { paddingHorizontal: spacing.md, paddingVertical: 3, borderRadius: radius.full },
})
