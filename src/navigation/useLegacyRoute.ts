import { useLocalSearchParams, useNavigation, usePathname, useRouter } from 'expo-router'
import { NavigationContainerRefContext, NavigationRouteContext } from 'expo-router/react-navigation'
import { createContext, useContext, useEffect, useMemo, useState } from 'react'
import {
  createLegacyNavigationAdapter,
  type LegacyNavigation,
  type LegacyRoute,
  type LegacyRouter,
} from './legacyNavigationAdapter'
import { type RawRouteParams, readStringParam } from './routeParamReaders'
import { releaseRoutePayload } from './routePayloadRegistry'
import { useHere } from './useHere'

/** For a screen that is drawn outside its tab: the address that it would have there. */
export const LegacyPathContext = createContext<string | null>(null)

type State = { routes: { key: string; name: string; state?: object }[] }

/** The names of the routes down to a screen; nothing while it is only on its way. */
function placeOf(state: State | undefined, key: string | undefined): string | undefined {
  for (const route of state?.routes ?? []) {
    const within = route.key === key ? '' : placeOf(route.state as State | undefined, key)
    if (within !== undefined) return route.name.startsWith('__') ? within : `/${route.name}${within}`
  }
  return undefined
}

/** The stack-style navigation object of the route that the calling screen stands on. */
export function useLegacyNavigation(): LegacyNavigation {
  const navigation = useNavigation()
  const router = useRouter()
  // A screen keeps the tab it was opened in. Another one may be open by the time its script is there.
  const current = usePathname()
  const given = useContext(LegacyPathContext)
  const container = useContext(NavigationContainerRefContext)
  const key = useContext(NavigationRouteContext)?.key
  const [pathname] = useState(
    () => given ?? placeOf(container?.getRootState() as State | undefined, key) ?? current,
  )
  const here = useHere()
  return useMemo(
    () => createLegacyNavigationAdapter({ navigation, pathname, router: router as LegacyRouter, here }),
    [navigation, pathname, router, here],
  )
}

/**
 * Gives a screen its navigation object and its typed parameters, and releases the payload that carried them
 * once the route is gone:
 *
 *     const { navigation, route } = useLegacyRoute('LessonContent', coerceLessonContentParams)
 */
export function useLegacyRoute<Params>(
  name: string,
  coerce: (raw: RawRouteParams) => Params,
): { navigation: LegacyNavigation; route: LegacyRoute<Params> } {
  const navigation = useLegacyNavigation()
  const route = useRouteRecord(name, coerce)
  return { navigation, route }
}

export function useRouteRecord<Params>(
  name: string,
  coerce: (raw: RawRouteParams) => Params,
): LegacyRoute<Params> {
  const raw = useLocalSearchParams() as RawRouteParams
  const payloadId = readStringParam(raw.payloadId)
  useEffect(() => () => releaseRoutePayload(payloadId), [payloadId])
  return useMemo(() => ({ key: name, name, params: coerce(raw) }), [name, coerce, raw])
}
