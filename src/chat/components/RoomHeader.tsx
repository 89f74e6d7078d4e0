import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { CharacterPicture } from '@/characters/CharacterPicture'
import { withKoreanName } from '@/characters/withKoreanName'
import { AppText } from '@/ui/AppText'
import { IconButton } from '@/ui/IconButton'
import { BackIcon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { spacing } from '@/ui/tokens'
import type { Room } from '../model/room'

export function RoomHeader({
  room,
  buttons,
  onBack,
}: {
  room: Room
  buttons: ReactNode
  onBack: () => void
}) {
  const { t } = useTranslation('common')
  return (
    <View style={styles.header}>
      <IconButton
        icon={BackIcon}
        color={semanticColors.white}
        label={t('buttons.back')}
        onPress={onBack}
        testID="btn-chat-room-back"
      />
      <CharacterPicture characterKey={room.characterKey} size={40} />
      <AppText role="heading" variant="heading" color="white" numberOfLines={1} style={styles.name}>
        {withKoreanName(room.chatName)}
      </AppText>
      {buttons}
    </View>
  )
}

const styles = StyleSheet.create({
  header: {
    height: 64,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: spacing.sm,
    borderBottomWidth: 1,
    borderColor: semanticColors.nightSurface,
  },
  name: { flex: 1, marginLeft: spacing.md },
})
