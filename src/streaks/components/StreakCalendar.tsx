import flame from '@assets/flame.png'
import greyFlame from '@assets/flame-gray.png'
import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { Image, StyleSheet, View } from 'react-native'
import { getWeekdayNames } from '@/core/dateNames'
import type { MonthlyActivityCalendar } from '@/learner/streakTypes'
import { AppText } from '@/ui/AppText'
import { spacing } from '@/ui/tokens'
import { getMonthWeeks, type Month, type MonthDay } from '../model/monthGrid'

interface StreakCalendarProps {
  month: Month
  /** Null while it is being read: the days stand in their places already. */
  calendarData: MonthlyActivityCalendar | null
  screenWidth: number
}

/** One month with a flame for each active day. */
export const StreakCalendar = memo(function StreakCalendar({
  month,
  calendarData,
  screenWidth,
}: StreakCalendarProps) {
  const { t } = useTranslation('profile')
  const width = (screenWidth - 80) / 7
  if (calendarData?.activities.length === 0)
    return (
      <AppText color="inkFaint" center style={styles.empty}>
        {t('streak.noActivityData', 'No activity data for this month')}
      </AppText>
    )
  return (
    <View aria-busy={!calendarData} style={[styles.grid, !calendarData && styles.waiting]}>
      <View style={styles.week}>
        {getWeekdayNames(1).map((letter, place) => (
          <AppText key={place} variant="caption" color="inkFaint" center style={{ width }}>
            {letter}
          </AppText>
        ))}
      </View>
      {getMonthWeeks(month, calendarData?.activities).map((week, index) => (
        <View key={index} style={styles.week}>
          {week.map((day, place) => (
            <View key={place} style={[styles.cell, { width, minHeight: width }]}>
              {day && <Day {...day} flame={Math.min(FLAME, width)} />}
            </View>
          ))}
        </View>
      ))}
    </View>
  )
})

const FLAME = 40

function Day({ day, isActive, flame: side }: MonthDay & { flame: number }) {
  const { t } = useTranslation('common', { keyPrefix: 'screenReader' })
  return (
    <View
      accessible
      role="img"
      accessibilityLabel={isActive ? t('activeDay', { day }) : `${day}`}
      style={styles.day}
      testID={`streak-calendar-day-${day}`}
    >
      <Image
        source={isActive ? flame : greyFlame}
        style={[{ width: side, height: side }, !isActive && styles.grey]}
      />
      <AppText
        variant="caption"
        weight={isActive ? 'semibold' : 'regular'}
        color={isActive ? 'ink' : 'inkFaint'}
      >
        {day}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  grid: { gap: spacing.sm },
  waiting: { opacity: 0.4 },
  week: { flexDirection: 'row' },
  cell: { alignItems: 'center' },
  day: { alignItems: 'center' },
  grey: { opacity: 0.7 },
  empty: { paddingVertical: spacing.huge },
})
