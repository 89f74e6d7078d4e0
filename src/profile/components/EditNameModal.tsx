import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { NAME_LENGTH } from '@/core/textLimits'
import { useOneAtATime } from '@/core/useOneAtATime'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { ButtonPair } from '@/ui/ButtonPair'
import { CardModal } from '@/ui/CardModal'
import { semanticColors } from '@/ui/semanticColors'
import { TextField } from '@/ui/TextField'
import { fonts, outline, radius, spacing, typeScale } from '@/ui/tokens'

interface EditNameModalProps {
  currentName: string
  /** Never fails. The dialog stays, with what was typed, until its owner takes it away. */
  onSave: (name: string) => Promise<void>
  onClose: () => void
}

export function EditNameModal({ currentName, onSave, onClose }: EditNameModalProps) {
  const { t } = useTranslation('profile')
  const [value, setValue] = useState(currentName)
  const name = value.trim()
  const canSave = name !== '' && name !== currentName.trim()
  const [save, isSaving] = useOneAtATime(async () => {
    if (canSave) await onSave(name)
  })
  const close = isSaving ? undefined : onClose
  return (
    <CardModal visible label={t('editName.modalTitle')} onBack={close} onBackdrop={close} testID="edit-name">
      <View style={styles.head}>
        <AppText variant="heading" accessibilityRole="header" style={styles.title}>
          {t('editName.modalTitle')}
        </AppText>
        <AppText variant="caption" color="inkFaint">
          {value.length}/{NAME_LENGTH}
        </AppText>
      </View>
      <TextField
        accessibilityLabel={t('editName.placeholder')}
        placeholder={t('editName.placeholder')}
        placeholderTextColor={semanticColors.inkFaint}
        value={value}
        onChangeText={setValue}
        onSubmitEditing={save}
        maxLength={NAME_LENGTH}
        autoFocus
        autoCapitalize="words"
        returnKeyType="done"
        style={styles.field}
        testID="input-edit-name"
      />
      <ButtonPair>
        <Button
          title={t('editName.cancelButton')}
          kind="secondary"
          disabled={isSaving}
          onPress={onClose}
          testID="btn-edit-name-cancel"
        />
        <Button
          title={t('editName.saveButton')}
          disabled={!canSave}
          loading={isSaving}
          onPress={save}
          testID="btn-edit-name-save"
        />
      </ButtonPair>
    </CardModal>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.md },
  field: {
    ...outline,
    height: 52,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.lg,
    backgroundColor: semanticColors.surface,
    color: semanticColors.ink,
    fontFamily: fonts.regular,
    fontSize: typeScale.body.fontSize,
  },
  title: { flex: 1 },
})
