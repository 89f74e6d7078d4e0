import { StyleSheet } from 'react-native'
import { LoadingOverlay } from '@/ui/LoadingOverlay'
import { StyledSafeAreaView } from '@/ui/StyledSafeAreaView'
import { semanticColors } from '@/ui/semanticColors'
import { LoginLanding } from '../components/LoginLanding'
import { SignInSheet } from '../components/SignInSheet'
import { useLogin } from '../hooks/useLogin'

/**
 * The first screen of a learner without an account. After a sign-in it stays where it is: whoever is signed
 * in is taken on from outside.
 */
export function Login() {
  const login = useLogin()

  return (
    <StyledSafeAreaView edges={['top']} style={styles.page} testID="screen-login">
      {login.isWaiting ? (
        <LoadingOverlay />
      ) : (
        <>
          <LoginLanding onNext={login.startStory} onSignIn={login.openSheet} isLoading={login.isStarting} />
          {login.isSheetOpen && (
            <SignInSheet busy={login.busyProvider} onSignIn={login.signInWith} onClose={login.closeSheet} />
          )}
        </>
      )}
    </StyledSafeAreaView>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: semanticColors.white } })
