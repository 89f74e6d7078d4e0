import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { CharacterPicture } from '@/characters/CharacterPicture'
import { withKoreanName } from '@/characters/withKoreanName'
import { AppText } from '@/ui/AppText'
import { IconButton } from '@/ui/IconButton'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import type { CharacterChat } from '../types'
import { CheckIcon, card, dark, LockIcon, PhoneIcon } from './look'

type Props = {
  chat: CharacterChat
  preview: string
  isFinished: boolean
  onOpen: () => void
  onCall: () => void
}

export function ChatCard({ chat, preview, isFinished, onOpen, onCall }: Props) {
  const { t } = useTranslation(['common', 'course'])
  const { sessionId, isLocked, unreadCount } = chat
  const name = withKoreanName(chat.characterName)
  return (
    <View style={styles.card}>
      <PressableScale
        accessibilityLabel={isLocked ? [name, preview, t('course:roadmap.locked')].join(', ') : undefined}
        onPress={onOpen}
        style={styles.main}
        testID={`chat-list-card-${sessionId}`}
      >
        <CharacterPicture characterKey={chat.characterKey} size={64} style={isLocked && styles.faded} />
        <View style={styles.texts}>
          <View style={styles.head}>
            <AppText weight="semibold" color="white" numberOfLines={1} style={isLocked && styles.quiet}>
              {name}
            </AppText>
            {isLocked && <LockIcon size={15} color={dark.hint} />}
            {isFinished && (
              <View style={styles.finished} testID={`chat-list-finished-${sessionId}`}>
                <CheckIcon size={14} color={semanticColors.greenSuccess} strokeWidth={3} />
                <AppText variant="caption" color="greenSuccess">
                  {t('chat.finished')}
                </AppText>
              </View>
            )}
            {unreadCount > 0 && (
              <View style={styles.unread} testID={`chat-list-unread-${sessionId}`}>
                <AppText variant="caption" weight="bold" color="white">
                  {unreadCount}
                </AppText>
              </View>
            )}
          </View>
          <AppText
            variant="label"
            weight="regular"
            color="line"
            numberOfLines={2}
            style={!unreadCount && styles.quiet}
          >
            {preview}
          </AppText>
        </View>
      </PressableScale>
      {chat.callSessionId && !isLocked && (
        <IconButton
          icon={PhoneIcon}
          size={20}
          color={semanticColors.greenSuccess}
          ground={dark.right}
          label={t('chat.call.start')}
          onPress={onCall}
          style={styles.call}
          testID={`chat-list-call-${sessionId}`}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { ...card, flexDirection: 'row', alignItems: 'center', gap: 0, padding: 0 },
  main: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
  texts: { flex: 1 },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.sm },
  faded: { opacity: 0.35 },
  quiet: { color: dark.hint },
  unread: { minWidth: 18, alignItems: 'center', borderRadius: radius.full, backgroundColor: dark.own },
  finished: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  call: { marginRight: spacing.md },
})
