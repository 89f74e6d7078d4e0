import { useQuery } from '@tanstack/react-query'
import { useMemo, useState } from 'react'
import { getLessonItemsFromLessonData } from '@/core/lessonItems'
import type { CourseItem } from '@/core/records/course'
import { SimulationMedia } from '@/core/simulationMedia'
import { resolvePublicStorageAssetUrl } from '@/core/storageAssetUrl'
import { useCompletionSound, useLearnedTotals } from '@/courses/completionEffects'
import { courseQueryKeys } from '@/courses/courseQueryKeys'
import { EpisodeSceneReadService } from '@/courses/episodeSceneReadService'
import {
  buildSimulationCardLesson,
  serializeLessonWithProgressForNavigation,
} from '@/courses/simulationCardLesson'
import { findListedCourse, useCourseWithItems } from '@/courses/useCourses'
import { useSceneCompletionBackNavigation } from '@/courses/useSceneCompletionBackNavigation'
import { useCurrentAnonymousUser } from '@/learner/useAuth'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { useStreak } from '@/learner/useStreak'
import { useLessonAudioPreloader } from '@/lessons/useLessonAudioPreloader'
import { useLessonImagePreloader } from '@/lessons/useLessonImagePreloader'
import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import type { SimulationCompleteParams } from '@/navigation/routeParamCoercion'
import { getEpisodeScenePlaybackProgressShadowFirst } from '../model/scenePlace'
import { useCourseItemNavigation } from './useCourseItemNavigation'
import { useEpisodeScenePlaybackEffects } from './useEpisodeScenePlaybackEffects'
import { useEpisodeScenePlaybackNavigationFlow } from './useEpisodeScenePlaybackNavigationFlow'

/** The cards that came along, with their media fetched. A summary that was rebuilt from progress makes its own. */
function useReviewCards(params: SimulationCompleteParams, sceneItem: CourseItem | null, keepsMedia: boolean) {
  const { data: built } = useQuery({
    queryKey: [...courseQueryKeys.detail(params.courseId), 'cards', sceneItem?.id],
    queryFn: async () =>
      serializeLessonWithProgressForNavigation(await buildSimulationCardLesson(sceneItem!)) ?? null,
    enabled: !params.preloadedLessonData && sceneItem !== null,
    gcTime: 0,
    staleTime: Number.POSITIVE_INFINITY,
  })
  const lesson = params.preloadedLessonData ?? built ?? undefined
  const cards = useMemo(() => getLessonItemsFromLessonData(lesson?.data), [lesson])
  const images = useLessonImagePreloader(cards)
  const sounds = useLessonAudioPreloader(cards)
  const media = keepsMedia && {
    preloadedImageUrls: { ...params.preloadedImageUrls, ...images.preloadedImageUrls },
    preloadedAudioUrls: { ...params.preloadedAudioUrls, ...sounds.preloadedAudioUrls },
  }
  return {
    params: { ...params, ...(built && { lessonId: built.id }), preloadedLessonData: lesson, ...media },
    lessonAssetsReady: images.canOpen && sounds.canOpen,
  }
}

/** Everything that the summary of a scene shows and does. */
export function useEpisodeScenePlaybackScreenModel(
  navigation: LegacyNavigation,
  given: SimulationCompleteParams,
) {
  const [params] = useState(given)
  const { courseId, videoId, sourceScreen, sourceTab, talkingStyle } = params
  const userId = useResolvedAuthUserId()
  const isAnonymousUser = useCurrentAnonymousUser()
  const course = useCourseWithItems(courseId || null).data ?? findListedCourse(courseId)
  const { data: shadowData } = useQuery({
    queryKey: [...courseQueryKeys.detail(courseId), 'scenes'],
    queryFn: () => EpisodeSceneReadService.getEpisodeSceneShadowData(courseId),
    enabled: Boolean(courseId),
  })
  const place = getEpisodeScenePlaybackProgressShadowFirst(params, course?.items ?? [], shadowData)
  // What an anonymous learner takes along is stored, and may be opened in another run of the app.
  const review = useReviewCards(params, place.sceneItem, !isAnonymousUser)
  const avatarUrl = videoId
    ? SimulationMedia.getThumbnailUrl(videoId)
    : resolvePublicStorageAssetUrl(course?.thumbnailUrl, 'video-simulations')

  useCompletionSound('SimulationCompleteScreen')
  useSceneCompletionBackNavigation({ completionParams: params, navigation })
  useEpisodeScenePlaybackEffects(params, userId, isAnonymousUser)
  const stats = useLearnedTotals(userId)
  const currentStreak = useStreak(userId).streakData?.currentStreak ?? null

  const items = useCourseItemNavigation({
    courseId,
    sourceScreen,
    sourceTab,
    talkingStyle,
    navigation,
    replaceNavigation: true,
  })
  const flow = useEpisodeScenePlaybackNavigationFlow({
    ...review,
    navigation,
    avatarUrl,
    isAnonymousUser,
    categoryId: course?.category?.id,
    nextSimulationCard: place.nextSimulationCard,
    handleCourseItemPress: async (item) => (await items.handleItemPress(item)) === true,
  })

  return {
    ...place,
    ...flow,
    avatarUrl,
    stats,
    currentStreak,
    hasCards: Boolean(review.params.preloadedLessonData),
    isWaitingForMedia: items.isPreloadingAssets || flow.pendingLessonNavigationTrigger !== null,
  }
}
