import type { LibraryVocaLesson } from './libraryVocaLesson'
import { LIBRARY_VOCA_LESSONS_PART_1 } from './libraryVocaLessonsPart1'
import { LIBRARY_VOCA_LESSONS_PART_2 } from './libraryVocaLessonsPart2'
import { LIBRARY_VOCA_LESSONS_PART_3 } from './libraryVocaLessonsPart3'

/** The thirty day lessons in day order. */
export const LIBRARY_VOCA_LESSONS: LibraryVocaLesson[] = [
  ...LIBRARY_VOCA_LESSONS_PART_1,
  ...LIBRARY_VOCA_LESSONS_PART_2,
  ...LIBRARY_VOCA_LESSONS_PART_3,
]
