import { useLocalSearchParams } from 'expo-router'
import { useEffect, useMemo } from 'react'
import { coerceCourseOverviewParams } from '@/navigation/routeParamCoercion'
import { readRoutePayload, readStringParam } from '@/navigation/routeParamReaders'
import { releaseRoutePayload } from '@/navigation/routePayloadRegistry'
import { storyPaths } from '@/navigation/screenPaths'
import { LegacyPathContext, useLegacyRoute } from '@/navigation/useLegacyRoute'
import { CourseHomeScreen } from '@/roadmap/CourseOverviewScreen'
import { DeadEnd } from '../components/DeadEnd'
import { RouteScreen } from '../components/RouteScreen'
import { getQASandboxTarget } from '../model/sandboxTargets'

/** The one screen without a route of its own: the story tab shows the dramas in its place. */
function CourseHome() {
  return <CourseHomeScreen {...useLegacyRoute('CourseOverview', coerceCourseOverviewParams)} />
}

/** Draws any screen of the tabs on its own. The screen finds its parameters in this route's payload. */
export function QASandbox() {
  const payloadId = readStringParam(useLocalSearchParams().payloadId)
  const target = useMemo(() => getQASandboxTarget(readRoutePayload(payloadId)), [payloadId])
  useEffect(() => () => releaseRoutePayload(payloadId), [payloadId])

  if (!target) {
    return (
      <DeadEnd
        title="The sandbox has no target"
        text="It shows the screen of a QA scenario. Open one by its link or with the launcher."
        testID="qa-sandbox-empty"
      />
    )
  }
  const { pathname } = target
  return (
    <LegacyPathContext key={payloadId} value={pathname}>
      {pathname === storyPaths.CourseOverview ? <CourseHome /> : <RouteScreen pathname={pathname} />}
    </LegacyPathContext>
  )
}
