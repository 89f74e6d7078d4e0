import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { EmptyState } from '@/ui/EmptyState'
import { MessageIcon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'

export function Chat() {
  const { t } = useTranslation('common')
  return (
    <View style={styles.page} testID="screen-chat">
      <EmptyState
        dark
        icon={MessageIcon}
        title={t('chat.emptyTitle')}
        text={t('chat.emptyDescription')}
        testID="chat-empty"
      />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: semanticColors.night } })
