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
  /** Leads to what unlocks it, in place of the button that only closes the toast. */
  action?: { title: string; onPress: () => void }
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
  action = { title: t('common:buttons.confirm'), onPress: dismissLockedToast },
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
            onPress={action.onPress}
            style={({ pressed }) => [styles.confirm, pressed && styles.pressed]}
          >
            <AppText variant="label" weight="semibold" color="point">
              {action.title}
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
