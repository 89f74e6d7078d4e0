import { useNavigation, useRouter } from 'expo-router'
import { StackActions, useNavigationState, useRoute } from 'expo-router/react-navigation'
import { useCallback } from 'react'
import { useLatestRef } from '@/core/useLatestRef'

/** Takes the calling route off the stack, also when another one lies above it by now. */
export function useLeaveRoute(): () => void {
  const navigation = useNavigation()
  const router = useRouter()
  const { key } = useRoute()
  // `navigation.getState()` doesn't know a route yet that leaves as soon as it is there.
  const stack = useLatestRef(useNavigationState((state) => state))
  return useCallback(() => {
    const { routes, key: target } = stack.current
    if (routes.length < 2) router.replace('/')
    else if (routes.some((route) => route.key === key))
      navigation.dispatch({ ...StackActions.pop(), source: key, target })
  }, [navigation, router, key, stack])
}
