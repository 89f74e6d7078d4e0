import { Pressable, type PressableProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { motion } from './tokens'
import { webTransition } from './webMotion'

export interface PressableScaleProps extends Omit<PressableProps, 'style'> {
  style?: StyleProp<ViewStyle>
  /** Size while a finger is on it. */
  pressedScale?: number
  /** It is chosen, or switched on. */
  'aria-pressed'?: boolean
}

/** Anything that can be pressed and is no button: cards, rows, icons. It yields at touch-down. */
export function PressableScale({ style, pressedScale = 0.97, disabled, ...rest }: PressableScaleProps) {
  return (
    <Pressable
      accessibilityRole="button"
      // What a phone's screen reader is told of `aria-pressed`; a browser passes it over.
      accessibilityState={{ selected: rest['aria-pressed'] }}
      disabled={disabled}
      {...rest}
      style={({ pressed }) => [
        styles.base,
        style,
        pressed && { transform: [{ scale: pressedScale }], opacity: 0.88 },
        disabled && styles.disabled,
      ]}
    />
  )
}

const styles = StyleSheet.create({
  base: { ...webTransition('transform, opacity', motion.press) },
  disabled: { opacity: 0.45 },
})
