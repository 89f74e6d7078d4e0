import { useTranslation } from 'react-i18next'
import { appleSignIn } from '@/platform/appleSignIn'
import { ProviderButton } from './ProviderButton'

type Provider = 'google' | 'apple'

export interface ProviderButtonsProps {
  /** The provider whose sign-in is under way. */
  busy: Provider | null
  onPress: (provider: Provider) => void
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
    const provider = name as Provider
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
