import swipeGuide from '@assets/images/swipe_guide.png'
import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppModal } from '@/platform/modal'
import { AppText } from '@/ui/AppText'
import { Image } from '@/ui/Image'
import { spacing } from '@/ui/tokens'
import { TopicPill } from './ClipThemeTabs'

/** Shows the swipe and points at the topics. A tap anywhere closes it. */
export function ShortsGuideModal({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const { t } = useTranslation('common')
  const { top } = useSafeAreaInsets()
  return (
    <AppModal
      visible={visible}
      onRequestClose={onClose}
      label={t('clip.guide.topicFilter')}
      statusBarTranslucent
    >
      <Pressable
        role="button"
        accessibilityLabel={t('common.close')}
        onPress={onClose}
        // Whoever does what the picture shows has understood it.
        onTouchMove={onClose}
        style={styles.veil}
        testID="clip-guide"
      >
        <Image source={swipeGuide} contentFit="cover" style={StyleSheet.absoluteFill} />
        <View style={[styles.hint, { top: top + spacing.sm }]}>
          <TopicPill topic={null} />
        </View>
        <AppText
          variant="heading"
          weight="bold"
          color="white"
          center
          style={[styles.text, { marginTop: top + 80 }]}
        >
          {t('clip.guide.topicFilter')}
        </AppText>
      </Pressable>
    </AppModal>
  )
}

const styles = StyleSheet.create({
  veil: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.8)' },
  hint: { position: 'absolute', left: spacing.md },
  text: { marginHorizontal: spacing.screen },
})
