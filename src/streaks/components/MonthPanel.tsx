import ChevronLeft from 'lucide-react-native/icons/chevron-left'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { learnerToday } from '@/learner/learnerClock'
import type { MonthlyActivityCalendar } from '@/learner/streakTypes'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { ChevronRightIcon, icon } from '@/ui/icons'
import { outline, radius, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { useRetryOnReconnect } from '@/ui/useRetryOnReconnect'
import { useActivityMonth } from '../hooks/useActivityMonth'
import { getMonthTitle, monthOf, stepMonth } from '../model/monthGrid'
import { StreakCalendar } from './StreakCalendar'

const ChevronLeftIcon = icon(ChevronLeft)
const ARROW = '#9CA3AF'

/** The learner's active days, month by month. */
export function MonthPanel({
  calendarData,
  loadMonthlyCalendar,
}: {
  calendarData: MonthlyActivityCalendar | null
  loadMonthlyCalendar: (year: number, month: number) => Promise<void>
}) {
  const { t } = useTranslation('profile')
  const { width } = useAppWindow()
  const [cursor, setCursor] = useState(() => monthOf(learnerToday()))
  const { calendar, hasFailed, retry } = useActivityMonth(cursor, calendarData, loadMonthlyCalendar)
  useRetryOnReconnect(hasFailed, retry)
  return (
    <View style={styles.panel}>
      <View style={styles.header}>
        <IconButton
          icon={ChevronLeftIcon}
          color={ARROW}
          label={t('streak.previousMonth', 'Previous month')}
          onPress={() => setCursor((month) => stepMonth(month, -1))}
          testID="streak-calendar-previous"
        />
        <AppText variant="heading" accessibilityLiveRegion="polite" testID="streak-calendar-title">
          {getMonthTitle(cursor)}
        </AppText>
        <IconButton
          icon={ChevronRightIcon}
          color={ARROW}
          label={t('streak.nextMonth', 'Next month')}
          onPress={() => setCursor((month) => stepMonth(month, 1))}
          testID="streak-calendar-next"
        />
      </View>
      {hasFailed ? (
        <View style={styles.failed}>
          <AppText color="inkSoft" center>
            {t('streak.monthFailed', 'This month could not be loaded')}
          </AppText>
          <Button kind="secondary" size="small" title={t('streak.tryAgain', 'Try again')} onPress={retry} />
        </View>
      ) : (
        <StreakCalendar month={cursor} calendarData={calendar} screenWidth={width} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  panel: {
    ...outline,
    marginHorizontal: spacing.screen,
    paddingHorizontal: 18,
    paddingTop: spacing.sm,
    paddingBottom: spacing.xl,
    borderRadius: radius.xl,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: spacing.sm,
  },
  failed: { alignItems: 'center', gap: spacing.md, paddingVertical: spacing.xl },
})
