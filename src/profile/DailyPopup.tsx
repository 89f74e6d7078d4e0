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
export function DailyPopup({
  isLow = false,
  onClose,
  onJoinDiscord,
}: {
  /** The portrait stands beside the texts. */
  isLow?: boolean
  onClose: () => void
  onJoinDiscord?: () => void
}) {
  const { t } = useTranslation(['feedback', 'common'])
  const join = () => {
    onJoinDiscord?.()
    void openExternalUrl(COMMUNITY_INVITE_URL, { tag: 'DailyPopup' })
  }
  return (
    <MovingView style={[styles.card, isLow && styles.low, !still && grow]} testID="daily-popup">
      <View style={isLow ? styles.row : styles.column}>
        <CharacterPicture characterKey="rovizura" size={isLow ? 48 : 88} />
        <View style={[styles.words, isLow && styles.wordsBeside]}>
          <AppText variant={isLow ? 'label' : 'heading'} accessibilityRole="header" center={!isLow}>
            {t('dailyPopup.getPronunciationFeedback')}
          </AppText>
          <AppText variant={isLow ? 'caption' : 'label'} weight="regular" color="inkSoft" center={!isLow}>
            {t('dailyPopup.fromNativeTutor')}
          </AppText>
        </View>
      </View>
      <Button
        title={t('dailyPopup.askToIlvo')}
        kind="dark"
        size={isLow ? 'small' : 'large'}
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
  low: { padding: spacing.md, gap: spacing.sm, borderRadius: radius.xl },
  column: { alignItems: 'center', gap: spacing.lg },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  words: { gap: spacing.xs },
  // Beside the cross too.
  wordsBeside: { flex: 1, gap: 0, paddingRight: 28 },
  close: { position: 'absolute', top: spacing.sm, right: spacing.sm },
})
