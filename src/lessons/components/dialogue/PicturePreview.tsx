import type { ImageSource } from 'expo-image'
import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, View } from 'react-native'
import type { VocaDialogueChatItem } from '@/core/records/lesson'
import { AppModal } from '@/platform/modal'
import { fadeIn } from '@/ui/entrances'
import { Image } from '@/ui/Image'
import { MovingView } from '@/ui/moving'
import { radius, spacing } from '@/ui/tokens'

/** The picture of the chat on the whole screen; a touch anywhere closes it. */
export function PicturePreview({
  source,
  onClose,
}: {
  source: VocaDialogueChatItem['sceneImage']
  onClose: () => void
}) {
  const { t } = useTranslation('lessons')
  return (
    <AppModal visible onRequestClose={onClose} testID="dialogue-picture-preview">
      <MovingView style={[styles.backdrop, fadeIn]}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('dialogue.closeImage')}
          onPress={onClose}
          style={StyleSheet.absoluteFill}
        />
        <View style={styles.frame}>
          <Image source={source as ImageSource} contentFit="cover" style={styles.picture} />
        </View>
      </MovingView>
    </AppModal>
  )
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing.lg,
    backgroundColor: 'rgba(0, 0, 0, 0.76)',
  },
  frame: {
    width: '100%',
    maxWidth: 390,
    aspectRatio: 1,
    borderRadius: radius.xl,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  picture: { flex: 1 },
})
