import { ctx } from 'expo-router/_ctx'
import { type ComponentType, lazy, Suspense, useMemo } from 'react'
import { untilFetched } from '@/core/untilFetched'
import type { RoutePath } from '@/navigation/buildHref'
import { WaitingPage } from '@/ui/WaitingPage'

function loadScreen(pathname: RoutePath): Promise<{ default: ComponentType }> {
  const own = `.${pathname}.tsx`
  const file = ctx.keys().includes(own) ? own : `.${pathname.replace(/\/$/, '')}/index.tsx`
  return untilFetched(async () => ctx(file))
}

/** Draws what the route file of an address shows, in place. The router's own table knows them, so none is imported. */
export function RouteScreen({ pathname }: { pathname: RoutePath }) {
  const Screen = useMemo(() => lazy(() => loadScreen(pathname)), [pathname])
  return (
    <Suspense fallback={<WaitingPage />}>
      <Screen />
    </Suspense>
  )
}
