import { Animated, Pressable, StyleSheet, View } from 'react-native'
import { AppText } from './AppText'
import { radius, shadow, spacing } from './tokens'

interface LockedToastProps {
  isLockedToastVisible: boolean
  lockedToastMessage: string
  lockedToastOpacity: Animated.Value
  lockedToastTranslateY: Animated.Value
  dismissLockedToast: () => void
  t: (key: 'common:buttons.confirm') => string
  topOffset?: number
}

/** Says why something is locked. `useLockedToast` moves it. */
export function LockedToast({
  isLockedToastVisible,
  lockedToastMessage,
  lockedToastOpacity,
  lockedToastTranslateY,
  dismissLockedToast,
  t,
  topOffset = 56,
}: LockedToastProps) {
  return (
    <Animated.View
      accessibilityLiveRegion="polite"
      style={[
        styles.area,
        {
          top: topOffset,
          opacity: lockedToastOpacity,
          transform: [{ translateY: lockedToastTranslateY }],
        },
      ]}
    >
      {isLockedToastVisible && (
        <View style={styles.bar}>
          <AppText variant="label" color="white" style={styles.message}>
            {lockedToastMessage}
          </AppText>
          <Pressable
            accessibilityRole="button"
            onPress={dismissLockedToast}
            style={({ pressed }) => [styles.confirm, pressed && styles.pressed]}
          >
            <AppText variant="label" weight="semibold" color="point">
              {t('common:buttons.confirm')}
            </AppText>
          </Pressable>
        </View>
      )}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  area: { position: 'absolute', left: 16, right: 16, zIndex: 50 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: spacing.lg,
    borderRadius: radius.lg,
    borderWidth: 1,
    borderColor: '#5A5051',
    backgroundColor: '#241F20',
    ...shadow.raised,
  },
  message: { flex: 1, paddingVertical: spacing.md },
  confirm: { minHeight: 44, justifyContent: 'center', paddingHorizontal: spacing.lg },
  pressed: { opacity: 0.6 },
})
