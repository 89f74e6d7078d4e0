import { useNavigation, useRouter } from 'expo-router'
import { StackActions, useRoute } from 'expo-router/react-navigation'
import { useCallback } from 'react'

/** Takes the calling route off the stack, also when another one lies above it by now. */
export function useLeaveRoute(): () => void {
  const navigation = useNavigation()
  const router = useRouter()
  const { key } = useRoute()
  return useCallback(() => {
    const state = navigation.getState()
    if (!state || state.routes.length < 2) router.replace('/')
    else if (state.routes.some((route) => route.key === key))
      navigation.dispatch({ ...StackActions.pop(), source: key, target: state.key })
  }, [navigation, router, key])
}
