import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { CharacterCard } from '@/characters/CharacterCard'
import { useCharacterAccess } from '@/characters/useCharacterAccess'
import { useAuthTracking } from '@/core/useAuthTracking'
import { useOneAtATime } from '@/core/useOneAtATime'
import type { OnNextStep } from '@/learner/onboardingTypes'
import { LockedToast } from '@/ui/LockedToast'
import { spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { useLockedToast } from '@/ui/useLockedToast'
import {
  getDefaultCharacterKey,
  ONBOARDING_FALLBACK_CHARACTERS,
  ONBOARDING_SELECTABLE_CHARACTER_KEYS,
} from '../model/onboardingCharacters'
import { ONBOARDING_TRACKING_STEPS } from '../model/steps'
import { NextBar } from './NextBar'
import { StepTitle } from './StepTitle'

const GAP = 10

/** Who the learner studies with. */
export function KoreanCharacterStep({ onNext }: { onNext: OnNextStep }) {
  const { t } = useTranslation(['auth', 'common'])
  const { top } = useSafeAreaInsets()
  const { width } = useAppWindow()
  const { visibleCharacters } = useCharacterAccess()
  const { trackOnboardingStepSelection, trackOnboardingStepNext } = useAuthTracking()
  const { showLockedToast, ...toast } = useLockedToast()
  const [ownChoice, setOwnChoice] = useState<string>()

  const characters = visibleCharacters.length > 0 ? visibleCharacters : ONBOARDING_FALLBACK_CHARACTERS
  const chosenKey = ownChoice ?? getDefaultCharacterKey(characters)
  const { stepNumber, stepName } = ONBOARDING_TRACKING_STEPS.korean_character
  const isLocked = (key: string) => !ONBOARDING_SELECTABLE_CHARACTER_KEYS.has(key)

  const choose = (key: string) => {
    if (isLocked(key)) {
      showLockedToast(t('koreanCharacter.lockedToast.message'))
      trackOnboardingStepSelection(stepNumber, stepName, 'locked_character_tap', key)
      return
    }
    setOwnChoice(key)
    trackOnboardingStepSelection(stepNumber, stepName, 'character_choice', key)
  }

  const [submit, isBusy] = useOneAtATime(async () => {
    if (!chosenKey) return
    trackOnboardingStepNext(stepNumber, stepName, { selected_character: chosenKey })
    await onNext({ characterChoice: chosenKey })
  })

  return (
    <View style={styles.page} testID="step-korean-character">
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <StepTitle title={t('koreanCharacter.title')} />
        <View accessibilityRole="radiogroup" style={styles.grid}>
          {characters.map((character) => (
            <CharacterCard
              key={character.key}
              character={character}
              width={(width - 2 * spacing.screen - GAP) / 2}
              isLocked={isLocked(character.key)}
              isSelected={character.key === chosenKey}
              onPress={() => choose(character.key)}
            />
          ))}
        </View>
      </ScrollView>
      <NextBar
        title={t('common:buttons.next')}
        disabled={!chosenKey}
        loading={isBusy}
        onPress={submit}
        testID="btn-onboarding-next"
      />
      <LockedToast {...toast} t={t} topOffset={Math.max(top, 12)} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: spacing.lg, padding: spacing.screen, paddingTop: spacing.sm },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
})
