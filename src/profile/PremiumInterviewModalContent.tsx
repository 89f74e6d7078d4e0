import gift from '@assets/images/gift.png'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { Image } from '@/ui/Image'
import { CloseIcon } from '@/ui/icons'
import { spacing } from '@/ui/tokens'
import { useInterviewClaim } from './hooks/useInterviewClaim'

interface PremiumInterviewModalContentProps {
  onClose: () => void
  /** The booking page has been opened. */
  onClaim: () => void
}

/** The offer of a free session with a tutor. */
export function PremiumInterviewModalContent({ onClose, onClaim }: PremiumInterviewModalContentProps) {
  const { t } = useTranslation(['feedback', 'common'])
  const claim = useInterviewClaim(onClaim)
  return (
    <View style={styles.sheet}>
      <IconButton
        icon={CloseIcon}
        label={t('common:buttons.close')}
        onPress={() => onClose()}
        style={styles.close}
        testID="btn-premium-interview-close"
      />
      <View style={styles.offer}>
        <AppText variant="title" accessibilityRole="header" center>
          <AppText variant="title" color="point">
            {t('premiumInterview.freeCoding')}
          </AppText>
          {t('premiumInterview.oneOnOneCoaching')}
        </AppText>
        <Image source={gift} contentFit="contain" style={styles.gift} />
        <View>
          <AppText weight="semibold" center>
            {t('premiumInterview.nativeTutor')}
          </AppText>
          <AppText variant="caption" color="inkFaint" center>
            {t('premiumInterview.trustedByStudents')}
          </AppText>
        </View>
      </View>
      <Button
        title={t('premiumInterview.getMyFreeSession')}
        kind="dark"
        onPress={claim}
        testID="btn-premium-interview-claim"
      />
    </View>
  )
}

const styles = StyleSheet.create({
  sheet: { flex: 1, paddingHorizontal: spacing.screen, paddingBottom: spacing.lg },
  close: { alignSelf: 'flex-end', marginRight: -spacing.sm },
  offer: { flex: 1, alignItems: 'center', justifyContent: 'space-evenly', paddingBottom: spacing.lg },
  gift: { width: 160, height: 160, flexShrink: 1 },
})
