import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { momentHere } from '@/core/localDate'
import { AppText } from '@/ui/AppText'
import { Placeholder } from '@/ui/Placeholder'
import { semanticColors } from '@/ui/semanticColors'
import { radius, shadow, spacing } from '@/ui/tokens'
import type { LearningFigures } from '../hooks/useReviewStats'
import type { WeeklyLearningDay } from '../model/weekDays'

const WORDS = { figure: '#FF7676', bar: '#FFB1B1' }
const PHRASES = { figure: '#FFB84C', bar: '#FFE0B2' }
const BAR_HEIGHT = 104
const CHART_HEIGHT = BAR_HEIGHT + 32

/** Words and phrases learned in all, and on each day of the week. Null figures are on their way. */
export const WeeklyLearningCard = memo(function WeeklyLearningCard({
  figures,
}: {
  figures: LearningFigures | null
}) {
  const { t } = useTranslation('review')
  return (
    <View role="group" accessibilityLabel={t('weeklyLearning.title')} aria-busy={!figures} style={styles.all}>
      <View style={styles.tiles}>
        <Tile
          count={figures ? (figures.totalStats?.total_words ?? '–') : undefined}
          label={t('weeklyLearning.words')}
          color={WORDS.figure}
          testID="total-words"
        />
        <Tile
          count={figures ? (figures.totalStats?.total_phrases ?? '–') : undefined}
          label={t('weeklyLearning.phrases')}
          color={PHRASES.figure}
          testID="total-phrases"
        />
      </View>
      <View style={[styles.card, styles.all]}>
        <View style={styles.legend}>
          <Legend color={WORDS.bar} label={t('weeklyLearning.word')} />
          <Legend color={PHRASES.bar} label={t('weeklyLearning.phrase')} />
        </View>
        {figures?.days.length ? (
          <View style={styles.chart}>
            {figures.days.map((day) => (
              <Day key={day.dateStr} day={day} maxValue={figures.maxValue} />
            ))}
          </View>
        ) : (
          <Placeholder height={CHART_HEIGHT} />
        )}
      </View>
    </View>
  )
})

function Tile({
  count,
  label,
  color,
  testID,
}: {
  count?: number | '–'
  label: string
  color: string
  testID: string
}) {
  return (
    <View style={[styles.card, styles.tile]}>
      {count === undefined ? (
        <Placeholder width={56} height={42} />
      ) : (
        <AppText variant="display" style={{ color }} testID={testID}>
          {count}
        </AppText>
      )}
      <AppText variant="label" color="inkSoft">
        {label}
      </AppText>
    </View>
  )
}

function Legend({ color, label }: { color: string; label: string }) {
  return (
    <View style={styles.entry}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <AppText variant="caption" color="inkSoft">
        {label}
      </AppText>
    </View>
  )
}

function Day({ day, maxValue }: { day: WeeklyLearningDay; maxValue: number }) {
  const { t, i18n } = useTranslation('review')
  const { words_count: words, phrases_count: phrases } = day
  const total = words + phrases
  const weekday = momentHere(`${day.dateStr}T12:00`).toLocaleDateString(i18n.language, { weekday: 'long' })
  return (
    <View
      accessible
      role="img"
      accessibilityLabel={`${weekday}: ${t('weeklyLearning.words')} ${words}, ${t('weeklyLearning.phrases')} ${phrases}`}
      style={styles.day}
      testID={day.isToday ? 'week-today' : 'week-day'}
    >
      {total > 0 ? (
        <View style={[styles.bar, { height: Math.min(total / maxValue, 1) * BAR_HEIGHT }]}>
          <View style={{ flexGrow: phrases, backgroundColor: PHRASES.bar }} />
          <View style={{ flexGrow: words, backgroundColor: WORDS.bar }} />
        </View>
      ) : (
        <View style={[styles.bar, styles.stub]} />
      )}
      <View style={[styles.letter, day.isToday && styles.todayChip]}>
        <AppText variant="caption" weight="semibold" style={day.isToday && styles.today}>
          {day.label}
        </AppText>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  all: { gap: spacing.md },
  card: {
    padding: spacing.lg,
    borderRadius: radius.xl,
    backgroundColor: semanticColors.white,
    ...shadow.card,
  },
  tiles: { flexDirection: 'row', gap: spacing.md },
  // From the left, so that on a low screen the page's round button doesn't stand over the label.
  tile: { flex: 1, paddingVertical: spacing.md },
  legend: { flexDirection: 'row', gap: spacing.lg },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 10, height: 10, borderRadius: radius.full },
  chart: { flexDirection: 'row', height: CHART_HEIGHT },
  day: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', gap: spacing.sm },
  bar: { width: 22, borderTopLeftRadius: 6, borderTopRightRadius: 6, overflow: 'hidden' },
  stub: { height: BAR_HEIGHT * 0.08, backgroundColor: '#E0E0E0' },
  letter: {
    minWidth: 28,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.sm,
  },
  todayChip: { backgroundColor: '#FFF0F0' },
  today: { color: '#F44336' },
})
