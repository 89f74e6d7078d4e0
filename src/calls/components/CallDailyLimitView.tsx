import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { spacing } from '@/ui/tokens'

export function CallDailyLimitView({ onDone }: { onDone: () => void }) {
  const { t } = useTranslation('common')
  return (
    <View style={styles.body} testID="call-practice-daily-limit">
      <AppText variant="heading" color="white" center>
        {t('chat.call.dailyLimitReached')}
      </AppText>
      <Button
        title={t('chat.call.practice.done')}
        accessibilityLabel={t('chat.call.practice.returnToChat')}
        onPress={onDone}
        testID="call-practice-done"
      />
    </View>
  )
}

const styles = StyleSheet.create({
  body: { flex: 1, justifyContent: 'center', gap: spacing.xl, padding: spacing.xxl },
})
