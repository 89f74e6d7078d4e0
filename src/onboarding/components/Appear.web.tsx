import { StyleSheet, View, type ViewStyle } from 'react-native'
import { motion } from '@/ui/tokens'
import { prefersStillness } from '@/ui/webMotion'
import { type AppearProps, PAUSE_MS, RISE } from './appearing'

const styles = StyleSheet.create({
  rise: {
    animationDuration: `${motion.fade}ms`,
    animationFillMode: 'both',
    animationTimingFunction: 'cubic-bezier(0.22, 1, 0.36, 1)',
    animationKeyframes: {
      '0%': { opacity: 0, transform: `translateY(${RISE}px)` },
      '100%': { opacity: 1, transform: 'translateY(0px)' },
    },
  } as ViewStyle,
})

/** Moved by the browser, so it goes on while scripts are at work. */
export function Appear({ place = 0, style, ...rest }: AppearProps) {
  const delay = { animationDelay: `${place * PAUSE_MS}ms` } as ViewStyle
  return <View {...rest} style={[style, !prefersStillness() && [styles.rise, delay]]} />
}
