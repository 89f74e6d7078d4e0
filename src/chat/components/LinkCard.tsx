import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { type AppIcon, ChevronRightIcon } from '@/ui/icons'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { card, dark } from './look'

type LinkCardProps = {
  icon: AppIcon
  title: string
  subtitle: string
  onPress: () => void
  testID: string
}

export function LinkCard({ icon: Icon, title, subtitle, onPress, testID }: LinkCardProps) {
  return (
    <PressableScale onPress={onPress} style={styles.card} testID={testID}>
      <View style={styles.icon}>
        <Icon size={22} color={semanticColors.white} />
      </View>
      <View style={styles.texts}>
        <AppText weight="semibold" color="white">
          {title}
        </AppText>
        <AppText variant="label" weight="regular" color="lineStrong">
          {subtitle}
        </AppText>
      </View>
      <ChevronRightIcon size={20} color={dark.hint} />
    </PressableScale>
  )
}

const styles = StyleSheet.create({
  card: {
    ...card,
    flexDirection: 'row',
    alignItems: 'center',
    padding: spacing.md,
    backgroundColor: dark.accent,
  },
  icon: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.lg,
    backgroundColor: semanticColors.point,
  },
  texts: { flex: 1 },
})
