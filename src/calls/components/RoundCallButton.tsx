import { StyleSheet, View } from 'react-native'
import type { AppIcon } from '@/ui/icons'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius } from '@/ui/tokens'
import { HANG_UP, PhoneIcon } from './look'

type Props = {
  kind: 'accept' | 'decline'
  label: string
  size: number
  /** In place of the handset, which lies down for declining. */
  icon?: AppIcon
  onPress: () => void
  testID: string
}

export function RoundCallButton({ kind, label, size, icon, onPress, testID }: Props) {
  const Icon = icon ?? PhoneIcon
  return (
    <PressableScale
      accessibilityLabel={label}
      onPress={onPress}
      pressedScale={0.92}
      style={[styles.button, styles[kind], { width: size, height: size }]}
      testID={testID}
    >
      <View style={kind === 'decline' && !icon && styles.lying}>
        <Icon size={size * 0.42} color={semanticColors.white} fill={icon ? 'none' : semanticColors.white} />
      </View>
    </PressableScale>
  )
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', borderRadius: radius.full },
  accept: { backgroundColor: semanticColors.greenSuccess },
  decline: { backgroundColor: HANG_UP },
  lying: { transform: [{ rotate: '135deg' }] },
})
