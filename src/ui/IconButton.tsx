import { memo } from 'react'
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import type { AppIcon } from './icons'
import { semanticColors } from './semanticColors'
import { motion, radius, touchTarget } from './tokens'
import { webTransition } from './webMotion'

interface IconButtonProps {
  icon: AppIcon
  label: string
  onPress?: () => void
  color?: string
  size?: number
  disabled?: boolean
  /** A round ground behind the icon. */
  ground?: string
  style?: StyleProp<ViewStyle>
  testID?: string
}

/** An icon to press, on a target of full size. */
export const IconButton = memo(function IconButton({
  icon: Icon,
  label,
  onPress,
  color = semanticColors.ink,
  size = 24,
  disabled = false,
  ground,
  style,
  testID,
}: IconButtonProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      testID={testID}
      style={({ pressed }) => [
        styles.target,
        { backgroundColor: pressed ? 'rgba(140, 130, 130, 0.18)' : (ground ?? 'transparent') },
        disabled && styles.disabled,
        style,
      ]}
    >
      <Icon color={color} size={size} strokeWidth={2.2} />
    </Pressable>
  )
})

const styles = StyleSheet.create({
  target: {
    width: touchTarget,
    height: touchTarget,
    borderRadius: radius.full,
    alignItems: 'center',
    justifyContent: 'center',
    ...webTransition('background-color', motion.press),
  },
  disabled: { opacity: 0.35 },
})
