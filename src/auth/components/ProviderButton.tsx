import { Pressable, StyleSheet, View } from 'react-native'
import type { SignInProvider } from '@/learner/authTypes'
import { AppText } from '@/ui/AppText'
import { LoadingDots } from '@/ui/LoadingDots'
import { semanticColors } from '@/ui/semanticColors'
import { motion, radius, spacing } from '@/ui/tokens'
import { webTransition } from '@/ui/webMotion'
import { SvgApple } from './SvgApple'
import { SvgGoogle } from './SvgGoogle'

interface ProviderButtonProps {
  provider: SignInProvider
  title: string
  /** Shows moving dots and takes no presses. */
  busy: boolean
  disabled: boolean
  onPress: () => void
  testID: string
}

/** A button in the look that the provider asks for. */
export function ProviderButton({ provider, title, busy, disabled, onPress, testID }: ProviderButtonProps) {
  const isApple = provider === 'apple'
  const Mark = isApple ? SvgApple : SvgGoogle
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      aria-disabled={disabled}
      aria-busy={busy}
      disabled={disabled}
      onPress={onPress}
      testID={testID}
      style={({ pressed }) => [
        styles.button,
        isApple ? styles.apple : styles.google,
        pressed && (isApple ? styles.applePressed : styles.googlePressed),
        disabled && !busy && styles.disabled,
      ]}
    >
      {busy ? (
        <LoadingDots color={isApple ? semanticColors.white : semanticColors.point} dotSize={9} />
      ) : (
        <View style={styles.content}>
          <Mark width={18} height={18} />
          <AppText weight="medium" color={isApple ? 'white' : 'ink'}>
            {title}
          </AppText>
        </View>
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: {
    minHeight: 54,
    borderRadius: radius.lg,
    alignItems: 'center',
    justifyContent: 'center',
    ...webTransition('background-color, transform', motion.press),
  },
  content: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  google: { backgroundColor: semanticColors.white, borderWidth: 1.5, borderColor: semanticColors.lineStrong },
  googlePressed: { backgroundColor: semanticColors.surface, transform: [{ scale: 0.985 }] },
  apple: { backgroundColor: '#000000' },
  applePressed: { backgroundColor: '#2B2B2B', transform: [{ scale: 0.985 }] },
  disabled: { opacity: 0.45 },
})
