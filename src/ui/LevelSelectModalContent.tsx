import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import type { KoreanLevel } from '@/core/records/lesson'
import { AppText } from './AppText'
import { DIFFICULTY_ORDER } from './difficultyOrder'
import { PressableScale } from './PressableScale'
import { semanticColors } from './semanticColors'
import { radius, shadow, spacing, tabBarHeight } from './tokens'

const MARK = '#F47F8D'

export interface LevelSelectModalContentProps {
  selectedLevel: KoreanLevel | null | undefined
  onClose: () => void
  onSelectLevel: (level: KoreanLevel) => void
}

/** A sheet that leaves the tab bar in view. */
export function LevelSelectModalContent({
  selectedLevel,
  onClose,
  onSelectLevel,
}: LevelSelectModalContentProps) {
  const { t } = useTranslation('common')
  const { bottom } = useSafeAreaInsets()
  return (
    <View style={[styles.area, { marginBottom: bottom + tabBarHeight }]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('level.close')}
        onPress={onClose}
        style={styles.backdrop}
      />
      <View style={styles.sheet} accessibilityRole="radiogroup">
        <View style={styles.grabber} />
        <AppText variant="heading" style={styles.title}>
          {t('level.title')}
        </AppText>
        {DIFFICULTY_ORDER.map((level, place) => {
          const selected = level === selectedLevel
          return (
            <PressableScale
              key={level}
              accessibilityRole="radio"
              aria-checked={selected}
              onPress={() => onSelectLevel(level)}
              pressedScale={0.985}
              style={[styles.row, selected && styles.selectedRow]}
              testID={`level-${place + 1}`}
            >
              <View style={[styles.circle, selected && styles.selectedCircle]}>
                {selected && <View style={styles.dot} />}
              </View>
              <AppText weight={selected ? 'semibold' : 'regular'}>
                {t('level.number', { number: place + 1 })}
              </AppText>
              <AppText variant="label" weight="regular" color="inkFaint" style={styles.label}>
                {t(`level.names.${level}`)}
              </AppText>
            </PressableScale>
          )
        })}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  area: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden', pointerEvents: 'box-none' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.18)' },
  sheet: {
    paddingHorizontal: spacing.screen,
    paddingTop: spacing.sm,
    paddingBottom: spacing.lg,
    gap: spacing.xs,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: semanticColors.white,
    ...shadow.sheet,
  },
  grabber: {
    alignSelf: 'center',
    width: 40,
    height: 5,
    borderRadius: 3,
    backgroundColor: semanticColors.lineStrong,
  },
  title: { marginTop: spacing.md, marginBottom: spacing.xs },
  row: {
    minHeight: 54,
    paddingHorizontal: spacing.md,
    borderRadius: radius.lg,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
  },
  selectedRow: { backgroundColor: '#FFF3F4' },
  circle: {
    width: 22,
    height: 22,
    borderRadius: 11,
    borderWidth: 2,
    borderColor: semanticColors.lineStrong,
    alignItems: 'center',
    justifyContent: 'center',
  },
  selectedCircle: { borderColor: MARK },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: MARK },
  label: { marginLeft: 'auto' },
})
