import { useLocalSearchParams } from 'expo-router'
import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View, type ViewInstance } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { resolveSelectedCharacterWithFallback } from '@/characters/characterAccess'
import { useCharacterAccess } from '@/characters/useCharacterAccess'
import { useCharacterStore } from '@/characters/useCharacterStore'
import { isRecord } from '@/core/isRecord'
import type { SignupGateParams } from '@/learner/authTypes'
import { OnboardingSessionService } from '@/learner/onboardingSessionService'
import { readRoutePayload, readStringParam } from '@/navigation/routeParamReaders'
import { releaseRoutePayload } from '@/navigation/routePayloadRegistry'
import { AppText } from '@/ui/AppText'
import { LoadingOverlay } from '@/ui/LoadingOverlay'
import { semanticColors } from '@/ui/semanticColors'
import { radius, shadow, spacing } from '@/ui/tokens'
import { useModalFocus } from '@/ui/useModalFocus'
import { ProviderButtons } from '../components/ProviderButtons'
import { RisingPanel } from '../components/RisingPanel'
import { SignupGateBackground } from '../components/SignupGateBackground'
import { TermsNote } from '../components/TermsNote'
import { useSignupGate } from '../hooks/useSignupGate'
import { enterAt } from '../services/enterAt'

/** Names that stand until the characters are there. */
const KNOWN_NAMES: Record<string, string> = { do_min: 'Vezid', min_ji: 'Zuduz' }

function useCharacterName(): string {
  const { t } = useTranslation('auth')
  const { visibleCharacters } = useCharacterAccess()
  const selectedKey = useCharacterStore((store) => store.selectedCharacterKey)
  const [knownKey, setKnownKey] = useState<string>()
  useEffect(() => {
    void OnboardingSessionService.getSession().then(({ metCharacter, formData }) =>
      setKnownKey(metCharacter ?? formData.characterChoice),
    )
  }, [])

  const key = knownKey || selectedKey
  if (visibleCharacters.length === 0) return KNOWN_NAMES[key] ?? t('meetCharacter.defaultCharacter')
  const character = resolveSelectedCharacterWithFallback({
    characters: visibleCharacters,
    selectedCharacterKey: key,
    loggerContext: 'SignupGateScreen',
  })
  return character?.romanName || t('meetCharacter.defaultCharacter')
}

function useBackground(): SignupGateParams['background'] {
  const payloadId = readStringParam(useLocalSearchParams().payloadId)
  useEffect(() => () => releaseRoutePayload(payloadId), [payloadId])
  const payload = readRoutePayload(payloadId)
  return isRecord(payload) && isRecord(payload.background) ? payload.background : undefined
}

/** Turns an anonymous learner into one with an account. There is no way past it. */
export function SignupGate() {
  const { t } = useTranslation('auth')
  const { bottom } = useSafeAreaInsets()
  const background = useBackground()
  const character = useCharacterName()
  const { isServing, busy, linkWith } = useSignupGate(enterAt)
  const panel = useRef<ViewInstance>(null)
  useModalFocus(panel, undefined)

  return (
    <View style={styles.page} testID="screen-signup-gate" ref={panel} role="dialog" aria-modal>
      {background && <SignupGateBackground {...background} />}
      <View style={styles.backdrop} />
      {isServing ? (
        <RisingPanel style={[styles.panel, { paddingBottom: bottom + spacing.xl }]}>
          <AppText variant="title" center accessibilityRole="header" style={styles.title}>
            {t('signupGate.title', { character })}
          </AppText>
          <ProviderButtons busy={busy} onPress={linkWith} testID="btn-link" />
          <TermsNote tag="SignupGateScreen" />
        </RisingPanel>
      ) : (
        <LoadingOverlay />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden', outlineWidth: 0 },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.35)' },
  panel: {
    gap: spacing.md,
    paddingTop: spacing.xxl,
    paddingHorizontal: spacing.xl,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: semanticColors.white,
    ...shadow.sheet,
  },
  title: { marginBottom: spacing.md },
})
