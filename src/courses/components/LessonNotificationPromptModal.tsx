import appIcon from '@assets/dedevu.png'
import flame from '@assets/flame.png'
import guide from '@assets/images/notification-settings-guide.png'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { device } from '@/platform/device'
import { AppText } from '@/ui/AppText'
import { BottomSheetModal } from '@/ui/BottomSheetModal'
import { Button } from '@/ui/Button'
import { Image } from '@/ui/Image'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import type { NotificationPromptState } from '../hooks/useCourseItemCompletionNotificationPrompt'

type LessonNotificationPromptModalProps = {
  state: NotificationPromptState
  onClose: () => void
  onReceiveAlerts: () => void
  onConfirmSettings: () => void
}

/** Asks for study reminders; shows where the switch is when the system may not ask any more. */
export function LessonNotificationPromptModal({
  state,
  onClose,
  onReceiveAlerts,
  onConfirmSettings,
}: LessonNotificationPromptModalProps) {
  const { t } = useTranslation('course')
  const { bottom } = useSafeAreaInsets()
  const text = (key: string) => t(`notification.${state}.${key}`)
  const isRequest = state === 'request'
  return (
    <BottomSheetModal
      visible
      onRequestClose={onClose}
      backdropOpacity={0.55}
      sheetStyle={[styles.sheet, { paddingBottom: bottom + spacing.lg }]}
      testID="lesson-notification-prompt"
    >
      <Image source={isRequest ? flame : appIcon} style={[styles.icon, !isRequest && styles.appIcon]} />
      <AppText variant="title" center>
        {isRequest ? (
          text('title')
        ) : (
          <>
            {`${text('title')} `}
            <AppText variant="title" style={styles.denied}>
              {text('titleHighlight')}
            </AppText>
          </>
        )}
      </AppText>
      <AppText variant="title" center>
        {isRequest && (
          <AppText variant="title" style={styles.request}>
            {`${text('titleHighlight')} `}
          </AppText>
        )}
        {text('subtitle')}
      </AppText>
      {isRequest ? (
        <AppText color="inkSoft" center>
          {text('description')}
        </AppText>
      ) : (
        <Image source={guide} contentFit="contain" style={styles.guide} />
      )}
      {device.os === 'web' && (
        <AppText variant="caption" color="inkFaint" center style={styles.note}>
          {t('common:reminders.openPageOnly')}
        </AppText>
      )}
      <Button
        kind="dark"
        title={text(isRequest ? 'receiveAlertsButton' : 'confirmButton')}
        onPress={isRequest ? onReceiveAlerts : onConfirmSettings}
        style={styles.button}
      />
    </BottomSheetModal>
  )
}

const styles = StyleSheet.create({
  sheet: {
    alignItems: 'center',
    paddingTop: spacing.xxl,
    paddingHorizontal: spacing.screen,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: semanticColors.white,
  },
  icon: { width: 40, height: 40, marginBottom: spacing.md },
  appIcon: { borderRadius: 10 },
  request: { color: '#FF4D4D' },
  denied: { color: '#FF6B6B' },
  guide: { width: '100%', height: 320, marginTop: spacing.md },
  note: { marginTop: spacing.sm },
  button: { alignSelf: 'stretch', marginTop: spacing.xl },
})
