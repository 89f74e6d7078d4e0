import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing, touchTarget } from '@/ui/tokens'
import { BellIcon, card, dark } from './look'

type LaterProps = { title: string; onPress: () => void; testID: string }

/** The way on without what the card offers. */
export function LaterButton({ title, ...pressable }: LaterProps) {
  return (
    <PressableScale {...pressable} style={styles.later}>
      <AppText weight="semibold" color="white" center>
        {title}
      </AppText>
    </PressableScale>
  )
}

type Props = { title: string; text: string; corner?: ReactNode; children: ReactNode; testID: string }

/** A question about notifications, above its buttons. */
export function NoticeCard({ title, text, corner, children, testID }: Props) {
  return (
    <View style={card} testID={testID}>
      <View style={styles.head}>
        <View style={styles.bell}>
          <BellIcon size={20} color={semanticColors.point} />
        </View>
        <View style={styles.texts}>
          <AppText weight="semibold" color="white">
            {title}
          </AppText>
          <AppText variant="label" weight="regular" color="lineStrong">
            {text}
          </AppText>
        </View>
        {corner}
      </View>
      <View>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  later: {
    minHeight: touchTarget,
    justifyContent: 'center',
    marginTop: spacing.sm,
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.md,
    borderRadius: radius.lg,
    borderWidth: 1.5,
    borderColor: dark.hint,
  },
  head: { flexDirection: 'row', gap: spacing.md },
  bell: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
    backgroundColor: dark.raised,
  },
  texts: { flex: 1 },
})
