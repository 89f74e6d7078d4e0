import { useTranslation } from 'react-i18next'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { CardModal } from '@/ui/CardModal'

export function NoReviewsDueModal({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const { t } = useTranslation('review')
  const title = t('screen.noReviewsDue')
  return (
    <CardModal visible={visible} label={title} onBack={onClose} onBackdrop={onClose} testID="no-reviews-due">
      <AppText variant="heading" accessibilityRole="header" center>
        {title}
      </AppText>
      <AppText color="inkSoft" center>
        {t('screen.comeBackLater')}
      </AppText>
      <Button title={t('screen.ok')} onPress={onClose} testID="btn-no-reviews-ok" />
    </CardModal>
  )
}
