import { useLocalSearchParams, useNavigation, usePathname, useRouter } from 'expo-router'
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

/** The stack-style navigation object of the route that the calling screen stands on. */
export function useLegacyNavigation(): LegacyNavigation {
  const navigation = useNavigation()
  const router = useRouter()
  // The path on screen changes while another tab is open; this screen keeps the tab it was opened in.
  const current = usePathname()
  const [pathname] = useState(useContext(LegacyPathContext) ?? current)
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
