import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { CharacterPicture } from '@/characters/CharacterPicture'
import { withKoreanName } from '@/characters/withKoreanName'
import { AppText } from '@/ui/AppText'
import { MovingView } from '@/ui/moving'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { shadow, spacing } from '@/ui/tokens'
import type { CharacterChat } from '../types'
import { card, drop } from './look'

type Props = { chat: CharacterChat; preview: string; top: number; onOpen: () => void }

/** A chat's first message, in the look of a notification. */
export function FakeChatNotificationBanner({ chat, preview, top, onOpen }: Props) {
  const { t } = useTranslation('common')
  return (
    <MovingView style={[styles.place, { top }, drop]}>
      <PressableScale
        aria-label={t('chat.fakeNotification.open', { name: chat.characterName })}
        onPress={onOpen}
        style={styles.banner}
        testID="chat-list-banner"
      >
        <CharacterPicture characterKey={chat.characterKey} size={48} />
        <View style={styles.texts}>
          <View style={styles.head}>
            <AppText variant="caption" color="inkSoft">
              Zuvo AI
            </AppText>
            <AppText variant="caption" color="inkSoft">
              {t('chat.fakeNotification.now')}
            </AppText>
          </View>
          <AppText variant="label" weight="semibold">
            {withKoreanName(chat.characterName)}
          </AppText>
          <AppText variant="label" weight="regular" numberOfLines={2}>
            {preview || t('chat.fakeNotification.fallback')}
          </AppText>
        </View>
      </PressableScale>
    </MovingView>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: spacing.md, right: spacing.md },
  banner: {
    ...card,
    ...shadow.raised,
    flexDirection: 'row',
    alignItems: 'center',
    padding: spacing.md,
    backgroundColor: semanticColors.white,
  },
  texts: { flex: 1 },
  head: { flexDirection: 'row', justifyContent: 'space-between' },
})
