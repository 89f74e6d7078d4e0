import type { ReactNode } from 'react'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { AppText } from './AppText'
import { LoadingDots } from './LoadingDots'
import { type SemanticColor, semanticColors } from './semanticColors'
import { motion, radius, spacing } from './tokens'
import { webTransition } from './webMotion'

type ButtonKind = 'primary' | 'secondary' | 'quiet' | 'danger' | 'success' | 'dark'

export interface ButtonProps {
  title: string
  onPress?: () => void
  kind?: ButtonKind
  size?: 'large' | 'small'
  icon?: ReactNode
  /** Stands behind the title: where the button leads. */
  iconAfter?: ReactNode
  disabled?: boolean
  /** Shows moving dots in place of the title and takes no presses. */
  loading?: boolean
  style?: StyleProp<ViewStyle>
  testID?: string
  accessibilityLabel?: string
  accessibilityHint?: string
}

const looks: Record<ButtonKind, { face: string; edge: string; text: SemanticColor; outlined?: boolean }> = {
  primary: { face: semanticColors.point, edge: semanticColors.pointDeep, text: 'white' },
  secondary: {
    face: semanticColors.white,
    edge: semanticColors.lineStrong,
    text: 'ink',
    outlined: true,
  },
  quiet: { face: 'transparent', edge: 'transparent', text: 'inkSoft' },
  danger: { face: semanticColors.pointSoft, edge: '#FFD3D3', text: 'pointDeep' },
  success: { face: semanticColors.greenSuccess, edge: semanticColors.greenDeep, text: 'white' },
  dark: { face: semanticColors.ink, edge: '#000000', text: 'white' },
}

const EDGE = 4

/** The app's button: a face that sinks onto its lower edge at touch-down. */
export function Button({
  title,
  onPress,
  kind = 'primary',
  size = 'large',
  icon,
  iconAfter,
  disabled = false,
  loading = false,
  style,
  testID,
  accessibilityLabel,
  accessibilityHint,
}: ButtonProps) {
  const look = looks[kind]
  const dead = disabled && !loading
  const edge = kind === 'quiet' ? 0 : EDGE
  // White on the accent can be read when it is large and bold.
  const isOnColor = kind === 'primary' || kind === 'success'
  const textColor: SemanticColor = dead ? 'inkFaint' : look.text
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel ?? title}
      accessibilityHint={accessibilityHint}
      aria-disabled={disabled || loading}
      aria-busy={loading}
      disabled={disabled || loading}
      onPress={onPress}
      style={[styles.target, style]}
      testID={testID}
    >
      {({ pressed }) => (
        <View
          style={[
            styles.edge,
            pressed ? { marginTop: edge } : { paddingBottom: edge },
            { backgroundColor: dead ? semanticColors.lineStrong : look.edge },
            dead && kind === 'quiet' && styles.clear,
          ]}
        >
          <View
            style={[
              styles.face,
              size === 'small' && styles.smallFace,
              { backgroundColor: dead && kind !== 'quiet' ? semanticColors.disabled : look.face },
              look.outlined && styles.outlined,
              pressed && kind === 'quiet' && styles.quietPressed,
            ]}
          >
            {loading ? (
              <View style={styles.dots}>
                <LoadingDots color={semanticColors[textColor]} dotSize={9} />
              </View>
            ) : (
              <>
                {icon}
                <AppText
                  variant={size === 'small' ? 'label' : isOnColor ? 'heading' : 'body'}
                  weight={isOnColor ? 'bold' : 'semibold'}
                  color={textColor}
                  numberOfLines={2}
                  center
                  style={styles.title}
                >
                  {title}
                </AppText>
                {iconAfter}
              </>
            )}
          </View>
        </View>
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  target: { minHeight: 44, justifyContent: 'center' },
  edge: { borderRadius: radius.lg },
  clear: { backgroundColor: 'transparent' },
  face: {
    minHeight: 52,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderRadius: radius.lg,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    ...webTransition('background-color', motion.press),
  },
  smallFace: { minHeight: 40, paddingHorizontal: spacing.lg, paddingVertical: 6 },
  outlined: { borderWidth: 1.5, borderColor: semanticColors.lineStrong },
  quietPressed: { backgroundColor: 'rgba(45, 31, 31, 0.06)' },
  title: { flexShrink: 1 },
  dots: { height: 25, justifyContent: 'center' },
})
