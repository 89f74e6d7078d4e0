import { useTranslation } from 'react-i18next'
import type { SignInProvider } from '@/learner/authTypes'
import { appleSignIn } from '@/platform/appleSignIn'
import { ProviderButton } from './ProviderButton'

export interface ProviderButtonsProps {
  /** The provider whose sign-in is under way. */
  busy: SignInProvider | null
  onPress: (provider: SignInProvider) => void
  /** Each button adds its provider. */
  testID: string
}

/** Every way to an account that this device offers. */
export function ProviderButtons({ busy, onPress, testID }: ProviderButtonsProps) {
  const { t } = useTranslation('auth')
  const titles = {
    ...(appleSignIn.isOffered && { apple: t('login.signInWithApple') }),
    google: t('login.signInWithGoogle'),
  }
  return Object.entries(titles).map(([name, title]) => {
    const provider = name as SignInProvider
    return (
      <ProviderButton
        key={provider}
        provider={provider}
        title={title}
        busy={busy === provider}
        disabled={busy !== null}
        onPress={() => onPress(provider)}
        testID={`${testID}-${provider}`}
      />
    )
  })
}
