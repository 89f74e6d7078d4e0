import activeFlame from '@assets/flame.png'
import greyFlame from '@assets/flame-gray.png'
import Check from 'lucide-react-native/icons/check'
import { useTranslation } from 'react-i18next'
import { Image, StyleSheet, View } from 'react-native'
import { isSingular } from '@/core/i18n'
import type { StreakData } from '@/learner/streakTypes'
import { calculate7DayWindow, type StreakWindowDay } from '@/learner/streakWindow'
import { AppText } from '@/ui/AppText'
import { icon } from '@/ui/icons'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, shadow, spacing } from '@/ui/tokens'

const CheckIcon = icon(Check)

/** The middle of a day's column, as a part of the row. */
const centreOf = (place: number) => ((place + 0.5) / 7) * 100

function DayMarker({ day, inBand }: { day: StreakWindowDay; inBand: boolean }) {
  const isDoneToday = day.isToday && day.isInStreak
  const fill = isDoneToday ? semanticColors.point : day.isInStreak && !inBand ? '#FFE0E0' : 'transparent'
  const check = isDoneToday ? '#FFFFFF' : day.isInStreak ? semanticColors.point : '#9CA3AF'
  return (
    <View style={[styles.circle, { backgroundColor: fill }]}>
      <CheckIcon size={16} strokeWidth={3} color={check} />
    </View>
  )
}

export function StreakCard({ streakData, onPress }: { streakData: StreakData | null; onPress?: () => void }) {
  const { t } = useTranslation('profile')
  if (!streakData) return null
  const { currentStreak, lastActivityDate, todayHasActivity, skippedDays } = streakData
  const days = calculate7DayWindow(currentStreak, lastActivityDate, undefined, skippedDays)
  const unit = t(isSingular(currentStreak) ? 'streak.oneDayStreak' : 'streak.daysStreak')
  // The days of a streak stand together at the beginning of the window.
  const bandEnd = days.filter((day) => day.isInStreak).length - 1
  return (
    <PressableScale
      accessibilityLabel={`${currentStreak} ${unit}`}
      onPress={onPress}
      pressedScale={0.985}
      style={styles.card}
      testID="streak-card"
    >
      <View style={styles.header}>
        <Image
          source={todayHasActivity ? activeFlame : greyFlame}
          style={[styles.flame, { opacity: todayHasActivity ? 0.9 : 0.5 }]}
        />
        <View style={styles.count}>
          <AppText weight="bold" style={styles.number}>
            {currentStreak}
          </AppText>
          <AppText color="inkSoft">{unit}</AppText>
        </View>
      </View>
      <View style={styles.row}>
        {days.map((day) => (
          <AppText key={day.dateStr} variant="caption" color="inkFaint" center style={styles.column}>
            {day.label}
          </AppText>
        ))}
      </View>
      <View style={[styles.row, styles.markers]}>
        {days.map((day) => (
          <View key={day.dateStr} style={styles.column}>
            <View style={[styles.circle, styles.ground]} />
          </View>
        ))}
        {bandEnd > 0 && (
          <View style={[styles.band, { left: `${centreOf(0)}%`, right: `${100 - centreOf(bandEnd)}%` }]} />
        )}
        <View style={[StyleSheet.absoluteFill, styles.row]}>
          {days.map((day) => (
            <View key={day.dateStr} style={styles.column}>
              <DayMarker day={day} inBand={bandEnd > 0} />
            </View>
          ))}
        </View>
      </View>
    </PressableScale>
  )
}

const styles = StyleSheet.create({
  card: {
    padding: spacing.lg,
    gap: spacing.sm,
    borderRadius: radius.xl,
    backgroundColor: semanticColors.white,
    ...shadow.card,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, marginBottom: spacing.xs },
  flame: { width: 48, height: 48 },
  count: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
  number: { fontSize: 34, lineHeight: 46 },
  row: { flexDirection: 'row' },
  column: { flex: 1, alignItems: 'center' },
  markers: { height: 32 },
  circle: { width: 32, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
  ground: { backgroundColor: '#F3F0EF' },
  band: {
    position: 'absolute',
    top: 1,
    height: 30,
    marginLeft: -16,
    marginRight: -14,
    borderRadius: radius.full,
    backgroundColor: '#FFE0E0',
  },
})
