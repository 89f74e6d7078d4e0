import { type ReactNode, useEffect, useState } from 'react'
import { Animated, Easing, Platform, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { semanticColors } from '@/ui/semanticColors'
import { motion, radius, shadow, spacing } from '@/ui/tokens'
import { prefersStillness } from '@/ui/webMotion'

type RisingSheetProps = { children: ReactNode; style?: StyleProp<ViewStyle>; testID?: string }

/** The white ground of a survey that is drawn in place. */
export function RisingSheet({ children, style, testID }: RisingSheetProps) {
  const [risen] = useState(() => new Animated.Value(prefersStillness() ? 1 : 0))
  useEffect(() => {
    const rise = Animated.timing(risen, {
      toValue: 1,
      duration: motion.sheet,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    })
    rise.start()
    return () => rise.stop()
  }, [risen])
  const translateY = risen.interpolate({ inputRange: [0, 1], outputRange: [320, 0] })
  return (
    <Animated.View style={[styles.sheet, style, { transform: [{ translateY }] }]} testID={testID}>
      {children}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  sheet: {
    marginTop: 'auto',
    flexShrink: 1,
    paddingTop: spacing.md,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: semanticColors.white,
    ...shadow.sheet,
  },
})
