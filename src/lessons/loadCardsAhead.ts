import { getLessonItemsFromLessonData } from '@/core/lessonItems'
import type { LessonWithProgress } from '@/core/records/lesson'
import { loadCardRenderers } from './cards/registry'

/** Fetches what the cards are drawn with along with the lesson's screen, which itself says so when that fails. */
export function loadCardsAhead({ data }: Pick<LessonWithProgress, 'data'>): void {
  loadCardRenderers(getLessonItemsFromLessonData(data).map(({ screenType }) => screenType)).catch(() => {})
}
