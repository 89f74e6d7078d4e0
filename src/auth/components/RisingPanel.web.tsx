import { View, type ViewProps, type ViewStyle } from 'react-native'
import { motion } from '@/ui/tokens'

const rise = {
  animationDuration: `${motion.sheet}ms`,
  animationTimingFunction: 'cubic-bezier(0.22, 1, 0.36, 1)',
  animationKeyframes: {
    '0%': { transform: [{ translateY: '100%' }] },
    '100%': { transform: [{ translateY: 0 }] },
  },
} as ViewStyle

export function RisingPanel({ style, ...rest }: ViewProps) {
  return <View {...rest} style={[style, rise]} />
}
