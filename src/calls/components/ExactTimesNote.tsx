import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { notifications } from '@/platform/notifications'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { spacing } from '@/ui/tokens'
import { warnOfRoom } from '../services/warn'

/** Leads to the setting without which a booked call may ring late. Nothing on phones that need none. */
export function ExactTimesNote() {
  const { t } = useTranslation('common')
  const { allowExactTimes } = notifications
  if (!allowExactTimes) return null
  return (
    <View style={styles.note}>
      <AppText variant="label" weight="regular" color="inkSoft" center>
        {t('chat.call.permissions.exactTimes')}
      </AppText>
      <Button
        kind="quiet"
        size="small"
        title={t('chat.call.permissions.openSettings')}
        onPress={() =>
          allowExactTimes().catch((error: unknown) => warnOfRoom('Failed to open app settings', error))
        }
        testID="chat-call-schedule-exact-times"
      />
    </View>
  )
}

const styles = StyleSheet.create({ note: { gap: spacing.xs, marginTop: spacing.sm } })
