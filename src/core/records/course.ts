export type TranslationMap = Record<string, string | null | undefined>

export type CourseType = 'legacy' | 'simulation' | 'course'
/** Where a course is shown. */
export type CourseSurfaceType = 'legacy' | 'standalone' | 'course'
export type CourseItemType = 'card' | 'simulation_card' | 'video' | 'conversation' | 'simulation'
/** What an item is to the learner. */
export type CourseItemDomainType = 'lesson' | 'scene' | 'video' | 'conversation' | 'episode_conversation'
export type CourseDisplayItemType = 'card' | 'scene' | 'video' | 'conversation' | 'episode_conversation'
/** What a simulation was opened from. */
export type CourseSimulationSourceDomainType = 'scene' | 'episode_conversation'

export const TALKING_STYLES = ['polite', 'casual', 'honorifics'] as const
export type TalkingStyle = (typeof TALKING_STYLES)[number]

export type CourseCategory = {
  id: string
  name: string
  name_i18n?: TranslationMap
  emoji?: string
  displayOrder: number
  isLegacy: boolean
}

export type CourseSubcategory = {
  id: string
  categoryId: string
  name: string
  name_i18n?: TranslationMap
  emoji?: string
  displayOrder: number
}

export type Course = {
  id: string
  title: string
  title_i18n?: TranslationMap
  subtitle: string
  subtitle_i18n?: TranslationMap
  description?: string
  description_i18n?: TranslationMap
  dayRange: string
  emoji?: string
  thumbnailUrl?: string
  displayOrder: number
  isNew: boolean
  isLocked: boolean
  unlockDate?: string
  courseType: CourseType
  surfaceType: CourseSurfaceType
  difficulty: string
  /** A `TalkingStyle`, or whatever text the backend holds. */
  talkingStyle: string
  characterId: string | null
  isSequential: boolean
  category?: CourseCategory
  createdAt: string
  updatedAt: string
}

/** One playable item of a course: a scene, or the whole conversation of the episode as the last one. */
export type CourseItem = {
  /** Scene id, or the id of the episode conversation. */
  id: string
  courseId: string
  itemType: CourseItemType
  displayItemType: CourseDisplayItemType
  /** The video simulation that every item of one course shares. */
  itemId: string
  sceneId?: string
  episodeConversationId?: string
  /** Counted from 1. */
  displayOrder: number
  isRequired: boolean
  title?: string
  title_i18n?: TranslationMap
  thumbnailUrl?: string
  createdAt: string
  introImageUrl?: string
  introText?: string
  introText_i18n?: TranslationMap
  outroImageUrl?: string
  outroText?: string
  outroText_i18n?: TranslationMap
  chatPreviewText?: string
  chatPreviewText_i18n?: TranslationMap
  chatReleaseDelayMinutes?: number
}

export type CourseWithItems = Course & { items: CourseItem[] }
