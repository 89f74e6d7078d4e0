import Heart from 'lucide-react-native/icons/heart'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { icon } from './icons'
import { MovingView, moving } from './moving'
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
        <MovingView style={[styles.fill, growing, { width: `${filled}%` }]} />
      </View>
      <MovingView style={[styles.heart, following, { left: `${filled}%` }]}>
        <HeartIcon size={HEART} color={semanticColors.white} fill={semanticColors.point} strokeWidth={2} />
      </MovingView>
    </View>
  )
}

const gliding = (property: 'width' | 'left') =>
  moving({
    transitionProperty: property,
    transitionDuration: '320ms',
    transitionTimingFunction: 'ease-out',
  })

const growing = gliding('width')
const following = gliding('left')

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
