import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { IconButton } from '@/ui/IconButton'
import { CloseIcon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import type { ChatError } from '../model/conversation'
import { dark } from './look'

const TEXTS: Record<ChatError, string> = {
  load: 'chat.error.load',
  message: 'chat.error.message',
  reply: 'chat.error.reply',
  answer: 'chat.error.answer',
  continue: 'chat.error.continue',
  reminder: 'chat.error.reminder',
  translation: 'chat.error.translation',
  untranslatable: 'chat.error.untranslatable',
  audio: 'chat.message.ttsError',
}

export function ErrorBanner({ error, onDismiss }: { error: ChatError; onDismiss: () => void }) {
  const { t } = useTranslation('common')
  return (
    <View style={styles.banner}>
      <AppText role="alert" variant="label" color="pointSoft" style={styles.text} testID="chat-error">
        {t(TEXTS[error])}
      </AppText>
      <IconButton
        icon={CloseIcon}
        size={18}
        color={semanticColors.pointSoft}
        label={t('chat.error.dismiss')}
        onPress={onDismiss}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: radius.lg,
    backgroundColor: dark.wrong,
  },
  text: { flex: 1, paddingLeft: spacing.lg, paddingVertical: spacing.sm },
})
