import activeFlame from '@assets/flame.png'
import greyFlame from '@assets/flame-gray.png'
import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { Image, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppText } from './AppText'
import { ChevronDownIcon } from './icons'
import { PressableScale } from './PressableScale'
import { semanticColors } from './semanticColors'
import { radius, spacing, touchTarget } from './tokens'

export interface LearningStatusTopBarProps {
  levelLabel: string
  targetLanguageFlag: string
  /** Left out while it isn't known. */
  currentStreak?: number
  onLevelPress?: () => void
  onStreakPress?: () => void
  hideLevel?: boolean
  transparent?: boolean
  darkTheme?: boolean
}

/** Language and level on the left, the streak on the right: the head of the learning screens. */
export const LearningStatusTopBar = memo(function LearningStatusTopBar({
  levelLabel,
  targetLanguageFlag,
  currentStreak,
  onLevelPress,
  onStreakPress,
  hideLevel = false,
  transparent = false,
  darkTheme = false,
}: LearningStatusTopBarProps) {
  const { t } = useTranslation('common')
  const { top } = useSafeAreaInsets()
  const isActive = Boolean(currentStreak)
  const shownStreak = currentStreak ?? '–'
  const numberColor = isActive ? '#FF3926' : darkTheme ? 'rgba(255, 255, 255, 0.6)' : '#6E6D6D'
  return (
    <View style={[styles.bar, { paddingTop: top + 6 }, !transparent && !darkTheme && styles.solid]}>
      {hideLevel ? (
        <View />
      ) : (
        <PressableScale
          accessibilityLabel={t('level.change', { level: levelLabel })}
          onPress={onLevelPress}
          style={[styles.pill, styles.level, darkTheme && styles.darkLevel]}
          testID="learning-status-level"
        >
          <AppText style={styles.flag}>{targetLanguageFlag}</AppText>
          <AppText variant="label" weight="semibold" color={darkTheme ? 'white' : 'ink'}>
            {levelLabel}
          </AppText>
          <ChevronDownIcon size={16} color={darkTheme ? '#FFFFFF' : semanticColors.inkFaint} />
        </PressableScale>
      )}
      <View
        style={[styles.pill, styles.badge, transparent && styles.clearBadge, darkTheme && styles.darkBadge]}
        // Without a page behind it the streak is shown, not pressed.
        pointerEvents={onStreakPress ? 'auto' : 'none'}
        testID="learning-status-topbar-badge"
      >
        <PressableScale
          accessibilityRole={onStreakPress ? 'button' : 'image'}
          tabIndex={onStreakPress ? 0 : -1}
          accessibilityLabel={t('topBar.streak', { count: shownStreak })}
          onPress={onStreakPress}
          style={styles.streak}
        >
          <Image
            source={isActive ? activeFlame : greyFlame}
            accessibilityLabel={t(isActive ? 'topBar.active' : 'topBar.inactive')}
            style={styles.flame}
          />
          <AppText weight="bold" style={{ color: numberColor }} testID="learning-status-streak-label">
            {shownStreak}
          </AppText>
        </PressableScale>
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  bar: {
    zIndex: 10,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.sm,
  },
  solid: { backgroundColor: semanticColors.white, borderBottomWidth: 1, borderBottomColor: '#F0ECEB' },
  pill: { minHeight: touchTarget, borderRadius: radius.full, flexDirection: 'row', alignItems: 'center' },
  level: { gap: 6, paddingHorizontal: spacing.md, borderWidth: 1.5, borderColor: semanticColors.line },
  darkLevel: { borderColor: 'rgba(255, 255, 255, 0.5)' },
  flag: { fontSize: 18, lineHeight: 24 },
  badge: { borderWidth: 1.5, borderColor: semanticColors.line, backgroundColor: semanticColors.white },
  clearBadge: { backgroundColor: 'rgba(255, 255, 255, 0.9)' },
  darkBadge: { borderColor: 'transparent', backgroundColor: 'transparent' },
  streak: {
    minHeight: touchTarget,
    marginVertical: -1.5,
    paddingHorizontal: spacing.md,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
  },
  flame: { width: 28, height: 28 },
})
