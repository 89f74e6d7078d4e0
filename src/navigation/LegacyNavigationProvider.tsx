import { NavigationContext, NavigationRouteContext } from 'expo-router/react-navigation'
import type { ComponentProps, ReactNode } from 'react'
import type { LegacyNavigation, LegacyRoute } from './legacyNavigationAdapter'

export interface LegacyNavigationProviderProps {
  navigation: LegacyNavigation
  route: LegacyRoute<object>
  children: ReactNode
}

/** Makes an adapter and its route record what screens below find as their navigation and route. */
export function LegacyNavigationProvider({ navigation, route, children }: LegacyNavigationProviderProps) {
  return (
    <NavigationContext.Provider
      value={navigation as unknown as ComponentProps<typeof NavigationContext.Provider>['value']}
    >
      <NavigationRouteContext.Provider value={route}>{children}</NavigationRouteContext.Provider>
    </NavigationContext.Provider>
  )
}
