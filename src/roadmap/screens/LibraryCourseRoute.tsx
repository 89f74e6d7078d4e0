import { coerceLibraryCourseOverviewParams } from '@/navigation/routeParamCoercion'
import { useLegacyRoute } from '@/navigation/useLegacyRoute'
import { LibraryCourseDetailScreen } from '../CourseOverviewScreen'

/** The overview as a page of its own in the library. */
export function LibraryCourseRoute() {
  return (
    <LibraryCourseDetailScreen {...useLegacyRoute('CourseOverview', coerceLibraryCourseOverviewParams)} />
  )
}
