import type { Ref } from 'react'
import { StyleSheet, type TextInputInstance, type TextInputProps } from 'react-native'
import { semanticColors } from '@/ui/semanticColors'
import { TextField } from '@/ui/TextField'
import { fonts, outline, radius, spacing, typeScale } from '@/ui/tokens'

/** For an answer in the learner's own words. */
export function SurveyField(props: TextInputProps & { value: string; ref?: Ref<TextInputInstance> }) {
  return (
    <TextField
      multiline
      placeholderTextColor={semanticColors.inkFaint}
      {...props}
      style={[styles.field, props.value.trim() !== '' && styles.filled]}
    />
  )
}

const styles = StyleSheet.create({
  field: {
    ...outline,
    height: 128,
    padding: spacing.md,
    borderRadius: radius.lg,
    backgroundColor: semanticColors.surface,
    color: semanticColors.ink,
    fontFamily: fonts.regular,
    fontSize: typeScale.body.fontSize,
    textAlignVertical: 'top',
  },
  filled: { borderColor: semanticColors.point },
})
