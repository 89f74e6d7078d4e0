import { useTranslation } from 'react-i18next'
import { Animated, Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import type { KoreanLevel } from '@/core/records/lesson'
import { AppText } from './AppText'
import { DIFFICULTY_ORDER } from './difficultyOrder'
import { PressableScale } from './PressableScale'
import { SheetHandle } from './SheetHandle'
import { semanticColors } from './semanticColors'
import { radius, shadow, spacing, tabBarHeight } from './tokens'
import { useSheetPull } from './useSheetPull'

const MARK = '#F47F8D'

interface LevelSelectModalContentProps {
  selectedLevel: KoreanLevel | null | undefined
  onClose: () => void
  onSelectLevel: (level: KoreanLevel) => void
}

/** A sheet that leaves the tab bar in view, dimmed like the rest of the screen. */
export function LevelSelectModalContent({
  selectedLevel,
  onClose,
  onSelectLevel,
}: LevelSelectModalContentProps) {
  const { t } = useTranslation('common')
  const { bottom } = useSafeAreaInsets()
  const { offset, pull } = useSheetPull(onClose)
  return (
    <View style={styles.screen}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('level.close')}
        onPress={onClose}
        style={styles.backdrop}
      />
      <View style={[styles.area, { marginBottom: bottom + tabBarHeight }]}>
        <Animated.View style={[styles.sheet, { transform: [{ translateY: offset }] }]}>
          <SheetHandle pull={pull}>
            <AppText variant="heading" accessibilityRole="header" style={styles.title}>
              {t('level.title')}
            </AppText>
          </SheetHandle>
          <ScrollView
            style={styles.list}
            contentContainerStyle={styles.levels}
            accessibilityRole="radiogroup"
          >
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
          </ScrollView>
        </Animated.View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.18)' },
  area: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden', pointerEvents: 'box-none' },
  sheet: {
    maxHeight: '100%',
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: semanticColors.white,
    ...shadow.sheet,
  },
  title: { paddingHorizontal: spacing.screen, paddingBottom: spacing.sm },
  list: { flexGrow: 0 },
  levels: { gap: spacing.xs, paddingHorizontal: spacing.screen, paddingBottom: spacing.lg },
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
  label: { flex: 1, textAlign: 'right' },
})
