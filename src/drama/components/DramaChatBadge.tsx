import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { getCharacterAvatarAsset } from '@/characters/characterAvatarAssets'
import { AppText } from '@/ui/AppText'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, shadow, spacing } from '@/ui/tokens'
import { CastAvatar } from '../CastAvatar'

const SIZE = 60

type Props = {
  characterKey: string
  characterName: string
  isLocked: boolean
  unreadCount: number
  onPress: () => void
}

/** The character who writes to the learner after an episode. */
export function DramaChatBadge({ characterKey, characterName, isLocked, unreadCount, onPress }: Props) {
  const { t } = useTranslation('course')
  return (
    <PressableScale
      accessibilityLabel={t('story.openChat', { name: characterName })}
      onPress={onPress}
      style={styles.badge}
      testID="drama-detail-sticky-chat"
    >
      <View style={isLocked && styles.locked}>
        {getCharacterAvatarAsset(characterKey) ? (
          <CastAvatar characterKey={characterKey} size={SIZE} />
        ) : (
          <AppText variant="title" color="white">
            {characterName.trim().charAt(0).toUpperCase() || '?'}
          </AppText>
        )}
      </View>
      {unreadCount > 0 && (
        <View style={styles.count}>
          <AppText variant="caption" weight="bold" color="white">
            {unreadCount > 9 ? '9+' : unreadCount}
          </AppText>
        </View>
      )}
    </PressableScale>
  )
}

const styles = StyleSheet.create({
  badge: {
    width: SIZE,
    height: SIZE,
    alignSelf: 'flex-end',
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: spacing.xs,
    borderRadius: radius.full,
    backgroundColor: semanticColors.nightSurface,
    ...shadow.raised,
  },
  locked: { opacity: 0.45 },
  count: {
    position: 'absolute',
    top: -2,
    right: -2,
    minWidth: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
    backgroundColor: semanticColors.tabBadge,
  },
})
