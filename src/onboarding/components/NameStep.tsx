import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { NAME_LENGTH } from '@/core/textLimits'
import { useAuthTracking } from '@/core/useAuthTracking'
import { useOneAtATime } from '@/core/useOneAtATime'
import { Button } from '@/ui/Button'
import { semanticColors } from '@/ui/semanticColors'
import { TextField } from '@/ui/TextField'
import { fonts, radius, spacing } from '@/ui/tokens'
import { useKeyboardOffset } from '@/ui/useKeyboardOffset'
import { ONBOARDING_TRACKING_STEPS } from '../model/steps'
import { Appear } from './Appear'
import { StepTitle } from './StepTitle'

interface NameStepProps {
  initialValue: string
  onNext: (name: string) => Promise<void>
}

export function NameStep({ initialValue, onNext }: NameStepProps) {
  const { t } = useTranslation(['auth', 'common'])
  const { bottom } = useSafeAreaInsets()
  const keyboard = useKeyboardOffset()
  const { trackOnboardingStepNext } = useAuthTracking()
  const [text, setText] = useState(initialValue)
  const [hasFocus, setFocus] = useState(false)
  const name = text.trim()

  const [submit, isBusy] = useOneAtATime(async (submit_source: 'keyboard' | 'button') => {
    if (!name) return
    const { stepNumber, stepName } = ONBOARDING_TRACKING_STEPS.name
    trackOnboardingStepNext(stepNumber, stepName, {
      has_display_name: true,
      display_name_length: name.length,
      submit_source,
    })
    await onNext(name)
  })

  return (
    <View style={styles.page} testID="step-name">
      <StepTitle title={t('nameStep.title')} />
      <Appear place={1}>
        <TextField
          value={text}
          onChangeText={setText}
          onSubmitEditing={() => submit('keyboard')}
          onFocus={() => setFocus(true)}
          onBlur={() => setFocus(false)}
          maxLength={NAME_LENGTH}
          submitBehavior="submit"
          autoFocus
          autoCapitalize="words"
          autoComplete="given-name"
          autoCorrect={false}
          returnKeyType="done"
          accessibilityLabel={t('nameStep.title')}
          placeholder={t('nameStep.placeholder')}
          placeholderTextColor={semanticColors.inkFaint}
          selectionColor={semanticColors.point}
          style={[styles.input, hasFocus && styles.focused]}
          testID="input-name"
        />
      </Appear>
      <Button
        title={t('common:buttons.next')}
        disabled={!name}
        loading={isBusy}
        onPress={() => submit('button')}
        style={[styles.next, { bottom: keyboard ? keyboard + spacing.lg : Math.max(bottom, spacing.lg) }]}
        testID="btn-name-next"
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: spacing.xl, paddingTop: spacing.sm, paddingHorizontal: spacing.screen },
  input: {
    height: 60,
    paddingHorizontal: spacing.lg,
    borderWidth: 2,
    borderColor: semanticColors.line,
    borderRadius: radius.lg,
    backgroundColor: semanticColors.white,
    color: semanticColors.ink,
    fontFamily: fonts.medium,
    fontSize: 18,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  focused: { borderColor: semanticColors.point },
  next: { position: 'absolute', left: spacing.screen, right: spacing.screen },
})
