import { StyleSheet, View } from 'react-native'
import { withKoreanName } from '@/characters/withKoreanName'
import { AppText } from '@/ui/AppText'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { CallerAvatar, type Speaker } from './CallerAvatar'
import { MUTED } from './look'

export function CallTopBar({ name, status, ...speaker }: Speaker & { name: string; status: string | null }) {
  return (
    <View style={styles.bar}>
      <CallerAvatar {...speaker} size={44} />
      <View style={styles.texts}>
        <AppText weight="semibold" color="white" numberOfLines={1} testID="call-practice-caller">
          {withKoreanName(name).toLowerCase()}
        </AppText>
        {status && (
          <View style={styles.status}>
            <View style={styles.dot} />
            <AppText variant="caption" style={styles.muted} testID="call-practice-status">
              {status}
            </AppText>
          </View>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    height: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    borderBottomWidth: 1,
    borderColor: semanticColors.nightSurface,
  },
  texts: { flex: 1 },
  status: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: radius.full, backgroundColor: semanticColors.greenSuccess },
  muted: { color: MUTED },
})
