import { memo, type ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { CharacterPicture } from '@/characters/CharacterPicture'
import { AppText } from '@/ui/AppText'
import { IconButton } from '@/ui/IconButton'
import { LoadingDots } from '@/ui/LoadingDots'
import { MovingView } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import type { ChatMessage } from '../model/runtime'
import { LineTexts } from './LineTexts'
import { CheckIcon, dark, rise, SpeakerIcon } from './look'

const AVATAR = 32

type Speaker = {
  characterKey: string
  /** The first of several messages in a row has the picture. */
  isFirst: boolean
}

function CharacterRow({ characterKey, isFirst, children }: Speaker & { children: ReactNode }) {
  return (
    <MovingView style={[styles.row, isFirst && styles.first, rise]}>
      <View style={styles.avatar}>
        {isFirst && <CharacterPicture characterKey={characterKey} size={AVATAR} />}
      </View>
      {children}
    </MovingView>
  )
}

type Props = Speaker & {
  message: ChatMessage
  showRoman: boolean
  isLoadingSound: boolean
  onSpeak: (text: string) => void
}

export const MessageBubble = memo(function MessageBubble(props: Props) {
  const { message, showRoman, isLoadingSound, onSpeak, ...speaker } = props
  const { t } = useTranslation('common')
  if (message.role === 'user') {
    return (
      <MovingView style={[styles.ownRow, styles.first, rise]}>
        <View style={[styles.bubble, styles.own]}>
          <LineTexts line={message} showRoman={showRoman} isOnAccent testID="chat-message-user" />
        </View>
        {message.isCorrectWriting && (
          <View style={styles.badge} testID="chat-message-correct">
            <CheckIcon size={14} color={semanticColors.greenSuccess} strokeWidth={3} />
            <AppText variant="caption" color="greenSuccess">
              {t('chat.userMessage.correct')}
            </AppText>
          </View>
        )}
      </MovingView>
    )
  }
  return (
    <CharacterRow {...speaker}>
      <View style={[styles.bubble, styles.other]}>
        <LineTexts line={message} showRoman={showRoman} testID="chat-message-character" />
      </View>
      <IconButton
        icon={SpeakerIcon}
        size={19}
        color={isLoadingSound ? semanticColors.point : dark.hint}
        label={t('chat.message.speaker')}
        onPress={() => onSpeak(message.ko)}
        style={styles.speaker}
        testID="btn-chat-message-speaker"
      />
    </CharacterRow>
  )
})

export function TypingBubble({ name, ...speaker }: Speaker & { name: string }) {
  const { t } = useTranslation('common')
  return (
    <CharacterRow {...speaker}>
      <View
        accessible
        role="img"
        aria-label={t('chat.message.typing', { name })}
        style={[styles.bubble, styles.other, styles.typing]}
        testID="chat-typing"
      >
        <LoadingDots dotSize={6} gap={4} color={dark.hint} />
      </View>
    </CharacterRow>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginTop: 6 },
  first: { marginTop: spacing.lg },
  avatar: { width: AVATAR, marginRight: spacing.sm },
  bubble: { flexShrink: 1, paddingHorizontal: 14, paddingVertical: 10, borderRadius: radius.xl },
  other: { borderTopLeftRadius: 6, backgroundColor: semanticColors.nightSurface },
  ownRow: { alignItems: 'flex-end', gap: spacing.xs },
  own: { maxWidth: '82%', borderBottomRightRadius: 6, backgroundColor: dark.own },
  badge: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  speaker: { alignSelf: 'flex-end' },
  typing: { height: 44, justifyContent: 'center', paddingTop: 14 },
})
