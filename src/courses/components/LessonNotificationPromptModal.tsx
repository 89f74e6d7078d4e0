import appIcon from '@assets/dedevu.png'
import flame from '@assets/flame.png'
import guide from '@assets/images/notification-settings-guide.png'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { BackHandler, Pressable, StyleSheet, View } from 'react-native'
import Animated, { FadeIn, SlideInDown } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { device } from '@/platform/device'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { Image } from '@/ui/Image'
import { semanticColors } from '@/ui/semanticColors'
import { radius, shadow, spacing } from '@/ui/tokens'
import type { NotificationPromptState } from '../hooks/useCourseItemCompletionNotificationPrompt'

export type LessonNotificationPromptModalProps = {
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
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      onClose()
      return true
    })
    return () => subscription.remove()
  }, [onClose])
  const text = (key: string) => t(`notification.${state}.${key}`)
  const isRequest = state === 'request'
  return (
    <View accessibilityViewIsModal style={styles.layer} testID="lesson-notification-prompt">
      <Animated.View entering={FadeIn.duration(200)} style={styles.backdrop}>
        <Pressable
          role="button"
          accessibilityLabel={t('common:buttons.close')}
          onPress={onClose}
          style={styles.fill}
        />
      </Animated.View>
      <Animated.View
        entering={SlideInDown.duration(260)}
        style={[styles.sheet, { paddingBottom: bottom + spacing.lg }]}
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
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 30, justifyContent: 'flex-end' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(20, 17, 18, 0.55)' },
  fill: { flex: 1 },
  sheet: {
    alignItems: 'center',
    paddingTop: spacing.xxl,
    paddingHorizontal: spacing.screen,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: semanticColors.white,
    ...shadow.sheet,
  },
  icon: { width: 40, height: 40, marginBottom: spacing.md },
  appIcon: { borderRadius: 10 },
  request: { color: '#FF4D4D' },
  denied: { color: '#FF6B6B' },
  guide: { width: '100%', height: 320, marginTop: spacing.md },
  note: { marginTop: spacing.sm },
  button: { alignSelf: 'stretch', marginTop: spacing.xl },
})
