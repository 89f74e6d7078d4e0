import type { Course, CourseItem } from '@/core/records/course'
import { getOrderedShadowScenes } from './episodeScenePlayback'
import type { EpisodeSceneShadowData } from './types'

/** The items of an episode: one for each scene in playback order, then the whole conversation. */
export const buildCourseItemsFromShadowBundle = ({
  course,
  shadowData,
}: {
  course: Course
  shadowData: EpisodeSceneShadowData
}): CourseItem[] => {
  const { episodeConversation } = shadowData
  if (!episodeConversation) return []
  const shared = {
    courseId: course.id,
    itemId: episodeConversation.simulationId,
    isRequired: true,
    thumbnailUrl: course.thumbnailUrl,
    createdAt: course.createdAt,
  }
  const scenes = getOrderedShadowScenes(shadowData).map(
    (scene, index): CourseItem => ({
      ...shared,
      id: scene.id,
      itemType: 'simulation_card',
      displayItemType: 'scene',
      sceneId: scene.id,
      displayOrder: index + 1,
      title: scene.title ?? undefined,
      title_i18n: scene.titleI18n ?? undefined,
      introImageUrl: scene.introImageUrl ?? undefined,
      introText: scene.introText ?? undefined,
      introText_i18n: scene.introTextI18n ?? undefined,
      outroImageUrl: scene.outroImageUrl ?? undefined,
      outroText: scene.outroText ?? undefined,
      outroText_i18n: scene.outroTextI18n ?? undefined,
      chatPreviewText: scene.chatPreviewText ?? undefined,
      chatPreviewText_i18n: scene.chatPreviewTextI18n ?? undefined,
      chatReleaseDelayMinutes: scene.chatReleaseDelayMinutes,
    }),
  )
  return [
    ...scenes,
    {
      ...shared,
      id: episodeConversation.id,
      itemType: 'simulation',
      displayItemType: 'episode_conversation',
      episodeConversationId: episodeConversation.id,
      displayOrder: scenes.length + 1,
      title: course.title,
      title_i18n: course.title_i18n,
    },
  ]
}
