import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { CharacterPicture } from '@/characters/CharacterPicture'
import { openExternalUrl } from '@/core/openExternalUrl'
import { COMMUNITY_INVITE_URL } from '@/core/outsideLinks'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { CloseIcon, MessageIcon } from '@/ui/icons'
import { MovingView, moving, still } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { motion, radius, shadow, spacing } from '@/ui/tokens'

const grow = moving({
  animationName: {
    '0%': { transform: [{ scale: 0.85 }] },
    '65%': { transform: [{ scale: 1.012 }] },
    '100%': { transform: [{ scale: 1 }] },
  },
  animationDuration: `${motion.fade}ms`,
  animationTimingFunction: 'ease-out',
})

/** The invitation to the community's chat. Its host decides when it shows. */
export function DailyPopup({ onClose, onJoinDiscord }: { onClose: () => void; onJoinDiscord?: () => void }) {
  const { t } = useTranslation(['feedback', 'common'])
  const join = () => {
    onJoinDiscord?.()
    void openExternalUrl(COMMUNITY_INVITE_URL, { tag: 'DailyPopup' })
  }
  return (
    <MovingView style={[styles.card, !still && grow]} testID="daily-popup">
      <CharacterPicture characterKey="rovizura" size={88} style={styles.portrait} />
      <View style={styles.words}>
        <AppText variant="heading" accessibilityRole="header" center>
          {t('dailyPopup.getPronunciationFeedback')}
        </AppText>
        <AppText variant="label" weight="regular" color="inkSoft" center>
          {t('dailyPopup.fromNativeTutor')}
        </AppText>
      </View>
      <Button
        title={t('dailyPopup.askToIlvo')}
        kind="dark"
        iconAfter={<MessageIcon size={18} color={semanticColors.white} />}
        onPress={join}
        testID="btn-daily-popup-join"
      />
      <IconButton
        icon={CloseIcon}
        label={t('common:buttons.close')}
        color={semanticColors.inkSoft}
        onPress={onClose}
        style={styles.close}
        testID="btn-daily-popup-close"
      />
    </MovingView>
  )
}

const styles = StyleSheet.create({
  card: {
    width: 304,
    maxWidth: '100%',
    padding: spacing.xl,
    gap: spacing.lg,
    borderRadius: radius.sheet,
    backgroundColor: semanticColors.white,
    ...shadow.raised,
  },
  portrait: { alignSelf: 'center' },
  words: { gap: spacing.xs },
  close: { position: 'absolute', top: spacing.sm, right: spacing.sm },
})
