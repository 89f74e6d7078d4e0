import Heart from 'lucide-react-native/icons/heart'
import { useTranslation } from 'react-i18next'
import type { ViewStyle } from 'react-native'
import { StyleSheet, View } from 'react-native'
import Animated, { type CSSStyle } from 'react-native-reanimated'
import { icon } from './icons'
import { semanticColors } from './semanticColors'
import { radius } from './tokens'

const HeartIcon = icon(Heart)
const HEART = 24

/** How far a lesson or a review has come: a filled line with a heart at its end. */
export function ProgressTrack({ percent, overPicture = false }: { percent: number; overPicture?: boolean }) {
  const { t } = useTranslation('common')
  const filled = Math.max(0, Math.min(100, percent))
  return (
    <View
      accessibilityRole="progressbar"
      aria-label={t('screenReader.progress')}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(filled)}
      style={styles.frame}
    >
      <View style={[styles.track, overPicture && styles.trackOverPicture]}>
        <Animated.View style={[styles.fill, growing, { width: `${filled}%` }]} />
      </View>
      <Animated.View style={[styles.heart, following, { left: `${filled}%` }]}>
        <HeartIcon size={HEART} color={semanticColors.white} fill={semanticColors.point} strokeWidth={2} />
      </Animated.View>
    </View>
  )
}

const moving = (property: 'width' | 'left'): CSSStyle<ViewStyle> => ({
  transitionProperty: property,
  transitionDuration: '320ms',
  transitionTimingFunction: 'ease-out',
})

const growing = moving('width')
const following = moving('left')

const styles = StyleSheet.create({
  frame: { flex: 1, height: HEART, justifyContent: 'center', marginHorizontal: HEART / 2 },
  track: {
    height: 10,
    borderRadius: radius.full,
    backgroundColor: semanticColors.line,
    overflow: 'hidden',
  },
  trackOverPicture: { backgroundColor: 'rgba(255, 255, 255, 0.4)' },
  fill: { height: '100%', borderRadius: radius.full, backgroundColor: semanticColors.point },
  heart: { position: 'absolute', marginLeft: -HEART / 2 },
})
