import { NavigationContext, NavigationRouteContext } from 'expo-router/react-navigation'
import { useCallback, useContext } from 'react'
import { getActiveRouteName, getRoutePathName } from './screenNames'

/** How reports name the screen that the calling component stands on, read when it is asked for. */
export function useCurrentScreenInfo(): () => { screenName: string; routePath: string } {
  const navigation = useContext(NavigationContext)
  const name = useContext(NavigationRouteContext)?.name ?? 'Unknown'
  return useCallback(() => {
    const state = navigation?.getState()
    return state
      ? { screenName: getActiveRouteName(state), routePath: getRoutePathName(state) }
      : { screenName: name, routePath: name }
  }, [navigation, name])
}
