import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { useOneAtATime } from '@/core/useOneAtATime'
import { confirmDialog } from '@/platform/dialog'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { ButtonPair } from '@/ui/ButtonPair'
import { CardModal } from '@/ui/CardModal'
import { IconButton } from '@/ui/IconButton'
import { CloseIcon } from '@/ui/icons'
import { spacing } from '@/ui/tokens'

interface DeleteAccountModalProps {
  /** Never fails. The dialog waits with its spinner until this is done. */
  onDelete: () => Promise<void>
  onClose: () => void
}

/** Asks for the last time. Only its buttons close it. */
export function DeleteAccountModal({ onDelete, onClose }: DeleteAccountModalProps) {
  const { t } = useTranslation('common')
  const [deleteAccount, isDeleting] = useOneAtATime(onDelete)
  const title = t('deleteAccount.deleteAccount')
  const warning = t('deleteAccount.deleteWarning')
  const askAgain = async () => {
    const answer = await confirmDialog({
      title,
      text: warning,
      buttons: [
        { key: 'stay', label: t('deleteAccount.cancel'), style: 'cancel' },
        { key: 'delete', label: t('deleteAccount.delete'), style: 'destructive' },
      ],
    })
    if (answer === 'delete') await deleteAccount()
  }
  return (
    <CardModal visible label={title} testID="delete-account">
      <IconButton
        icon={CloseIcon}
        label={t('deleteAccount.close')}
        onPress={onClose}
        disabled={isDeleting}
        style={styles.close}
      />
      <AppText variant="heading" accessibilityRole="header" center>
        {title}
      </AppText>
      <AppText variant="label" weight="regular" color="inkSoft" center>
        {warning}
      </AppText>
      <ButtonPair>
        <Button title={t('deleteAccount.cancel')} kind="secondary" disabled={isDeleting} onPress={onClose} />
        <Button
          title={t('deleteAccount.delete')}
          kind="danger"
          loading={isDeleting}
          onPress={askAgain}
          testID="btn-delete-account-confirm"
        />
      </ButtonPair>
    </CardModal>
  )
}

const styles = StyleSheet.create({
  close: { margin: -spacing.lg },
})
