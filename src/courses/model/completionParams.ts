import type { TranslationMap } from '@/core/records/course'
import type { AlphabetProgressDelta } from '@/hangul/alphabetProgressEvents'
import type { CourseItemCompletionParams as RouteParams } from '@/navigation/routeParamCoercion'

/** What the route of the completion screen carries; the lists and records travel as a payload only. */
export type CourseItemCompletionParams = Pick<
  RouteParams,
  | 'courseId'
  | 'courseTitle'
  | 'isCourseCompleted'
  | 'itemType'
  | 'itemId'
  | 'sceneId'
  | 'returnTo'
  | 'returnDramaId'
  | 'source'
  | 'talkingStyle'
  | 'hasMistakes'
> & {
  returnLibraryTab?: string
  thumbnailUrl?: string
  completionVocabulary?: {
    storageKey: string | null
    isWord: boolean
    wordKor: string
    meaningEn: string
    meaningI18n?: TranslationMap
    roman: string
  }[]
  alphabetProgressDeltas?: AlphabetProgressDelta[]
}
