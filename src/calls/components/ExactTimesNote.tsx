import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { notifications } from '@/platform/notifications'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { spacing } from '@/ui/tokens'
import { warnOfRoom } from '../services/warn'

const warn = (error: unknown) => warnOfRoom('Failed to ask for exact times', error)

/** Leads to the setting without which a booked call may ring late. Nothing where it is on or not needed. */
export function ExactTimesNote() {
  const { t } = useTranslation('common')
  const [isExact, setExact] = useState(true)
  useEffect(() => void notifications.hasExactTimes().then(setExact, warn), [])
  if (isExact) return null
  return (
    <View style={styles.note}>
      <AppText variant="label" weight="regular" color="inkSoft" center>
        {t('chat.call.permissions.exactTimes')}
      </AppText>
      <Button
        kind="quiet"
        size="small"
        title={t('chat.call.permissions.openSettings')}
        onPress={() => void notifications.allowExactTimes().then(setExact, warn)}
        testID="chat-call-schedule-exact-times"
      />
    </View>
  )
}

const styles = StyleSheet.create({ note: { gap: spacing.xs, marginTop: spacing.sm } })
