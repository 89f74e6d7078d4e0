import { useRouter } from 'expo-router'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { useStreak } from '@/learner/useStreak'
import { StreakCard } from '@/streaks/StreakCard'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { EmptyState } from '@/ui/EmptyState'
import { IconButton } from '@/ui/IconButton'
import { SettingsIcon } from '@/ui/icons'
import { LoadingDots } from '@/ui/LoadingDots'
import { semanticColors } from '@/ui/semanticColors'
import { spacing } from '@/ui/tokens'

/** The learner's own page. */
export function Me() {
  const { t } = useTranslation(['review', 'profile', 'common'])
  const router = useRouter()
  const { top } = useSafeAreaInsets()
  const userId = useResolvedAuthUserId()
  const { streakData, isLoading, refreshStreakData } = useStreak(userId)
  const isWaiting = isLoading || !userId
  return (
    <ScrollView
      contentContainerStyle={[styles.content, { paddingTop: top + spacing.sm }]}
      style={styles.page}
      testID="screen-review"
    >
      <View style={styles.head}>
        <AppText variant="title" accessibilityRole="header">
          {t('screen.weeklyProgress')}
        </AppText>
        <IconButton
          icon={SettingsIcon}
          label={t('profile:header.openSettings')}
          onPress={() => router.push('/(tabs)/me/profile')}
          testID="btn-settings"
        />
      </View>
      <StreakCard streakData={streakData} onPress={() => router.push('/(tabs)/me/streak-detail')} />
      {!streakData && isWaiting && <LoadingDots />}
      {!streakData && !isWaiting && (
        <EmptyState title={t('common:home.failed.text')}>
          <Button title={t('common:home.failed.retry')} onPress={refreshStreakData} />
        </EmptyState>
      )}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: semanticColors.surface },
  content: { paddingHorizontal: spacing.screen, paddingBottom: spacing.xxl, gap: spacing.lg },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
