import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { LinearGradient } from '@/ui/LinearGradient'
import { MovingView } from '@/ui/moving'
import { motion, radius, shadow, spacing } from '@/ui/tokens'
import { webTransition } from '@/ui/webMotion'
import { useStartTexts } from '../hooks/useStartTexts'
import type {
  HomeLearningPathDisplayNode,
  HomeLearningPathNodeAlign,
  HomeLearningPathNodeColorSet,
} from '../types'
import { droppingIn, sweeping } from './pathMotion'

interface HomePathStartPopoverProps {
  colors: HomeLearningPathNodeColorSet
  node: HomeLearningPathDisplayNode
  top: number
  onStart: () => void
}

export const POPOVER_HEIGHT = 138

/** Opens under the node that was pressed and points at it. */
export function HomePathStartPopover({ colors, node, top, onStart }: HomePathStartPopoverProps) {
  const { t } = useTranslation('common')
  const { title, displayTitle } = useStartTexts(node)
  const ground = { backgroundColor: colors.highlight }
  return (
    <View style={[styles.band, { top }]}>
      <MovingView style={[styles.card, ground, droppingIn]}>
        <View style={[styles.arrow, ground, ARROW_PLACES[node.align]]} />
        <AppText variant="heading" color="white" numberOfLines={1}>
          {displayTitle}
        </AppText>
        <AppText variant="label" numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('home.start.selected')}
          onPress={onStart}
          testID="home-path-start-popover-button"
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          <View style={styles.window}>
            <MovingView style={[styles.shine, sweeping]}>
              <LinearGradient
                colors={SHINE}
                locations={[0, 0.25, 0.5, 0.75, 1]}
                start={{ x: 0, y: 0 }}
                end={{ x: 1, y: 0 }}
                style={StyleSheet.absoluteFill}
              />
            </MovingView>
          </View>
          <AppText weight="bold" style={{ color: colors.highlight }}>
            {t('home.node.start')}
          </AppText>
        </Pressable>
      </MovingView>
    </View>
  )
}

const SHINE = ['rgba(255, 255, 255, 0)', '#FFF6EA', '#FFFFFF', '#FFEFC4', 'rgba(255, 255, 255, 0)']

const ARROW_PLACES = {
  center: { left: '50%', marginLeft: -9 },
  left: { left: 107 },
  leftDeep: { left: 89 },
  right: { right: 98 },
  rightDeep: { right: 78 },
} as const satisfies Record<HomeLearningPathNodeAlign, object>

const styles = StyleSheet.create({
  band: { position: 'absolute', zIndex: 24, left: 8, right: 8, pointerEvents: 'box-none' },
  card: {
    height: POPOVER_HEIGHT,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    borderRadius: radius.xl,
    ...shadow.raised,
  },
  arrow: {
    position: 'absolute',
    top: -8,
    width: 18,
    height: 18,
    borderRadius: 4,
    transform: [{ rotate: '45deg' }],
  },
  title: { color: 'rgba(255, 255, 255, 0.88)' },
  button: {
    minHeight: 50,
    marginTop: 'auto',
    borderRadius: radius.lg,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
    ...webTransition('transform', motion.press),
  },
  pressed: { transform: [{ translateY: 2 }] },
  window: { ...StyleSheet.absoluteFill, borderRadius: radius.lg, overflow: 'hidden', pointerEvents: 'none' },
  shine: { position: 'absolute', top: -20, bottom: -20, width: 54, opacity: 0.55 },
})
