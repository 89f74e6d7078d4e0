import { StyleSheet, View } from 'react-native'
import { AppText } from './AppText'
import { radius, spacing } from './tokens'

interface CenterToastProps {
  visible: boolean
  title: string
  message: string
}

/** A short notice in the middle. The screen below stays in use; the owner decides how long it shows. */
export function CenterToast({ visible, title, message }: CenterToastProps) {
  if (!visible) return null
  return (
    <View style={styles.layer} accessibilityLiveRegion="polite">
      <View style={styles.box}>
        <AppText weight="bold" color="white" center>
          {title}
        </AppText>
        <AppText variant="label" weight="regular" center style={styles.message}>
          {message}
        </AppText>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    zIndex: 60,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  box: {
    maxWidth: 280,
    gap: spacing.xs,
    paddingHorizontal: spacing.xl,
    paddingVertical: spacing.lg,
    borderRadius: radius.xl,
    backgroundColor: 'rgba(36, 31, 32, 0.94)',
  },
  message: { color: 'rgba(255, 255, 255, 0.92)' },
})
