import { useQuery } from '@tanstack/react-query'
import { useEffect, useMemo } from 'react'
import { shouldCaptureProgressFlowAnalytics } from '@/core/buildEnv'
import type { CourseWithItems } from '@/core/records/course'
import { COURSE_STALE_TIME, courseQueryKeys } from '@/courses/courseQueryKeys'
import { SceneSimulationService } from '@/courses/sceneSimulationService'
import { checkpoint } from '../services/progressFlowCheckpoints'

type Courses = readonly CourseWithItems[] | null | undefined

const sceneIdsOf = ({ items }: CourseWithItems) =>
  items.filter(({ itemType }) => itemType === 'simulation_card').map(({ id }) => id)

export const collectSimulationCardIds = (courses: Courses): string[] =>
  [...new Set((courses ?? []).flatMap(sceneIdsOf))].sort()

/** The same for the same courses in any order. */
export const buildSimulationInfoCacheKey = (courses: Courses): string =>
  (courses ?? [])
    .map((course) => `${course.id}:${sceneIdsOf(course).sort().join(',')}`)
    .sort()
    .join('|')

/**
 * Where the scenes of the courses on screen play. A press finds its own scene in the episode's tables, so the map is
 * only read by builds that report the way from a press to its content.
 */
export function useEpisodeScenePlaybackInfosMap(courses: Courses) {
  const ids = useMemo(() => collectSimulationCardIds(courses), [courses])
  const query = useQuery({
    queryKey: [...courseQueryKeys.all, 'simulation-infos', buildSimulationInfoCacheKey(courses)],
    queryFn: () => SceneSimulationService.getSimulationInfosForCourseItems(ids),
    enabled: shouldCaptureProgressFlowAnalytics() && ids.length > 0,
    staleTime: COURSE_STALE_TIME,
  })
  const { data } = query
  useEffect(() => {
    if (!data) return
    const linked = [...data.values()].filter(
      ({ simulationId, segmentEnd }) => simulationId && segmentEnd !== null,
    )
    checkpoint('simulation_infos_loaded', {
      map_size: data.size,
      segment_linked_count: linked.length,
      card_id_count: ids.length,
    })
  }, [data, ids])
  return query
}
