import { LessonResumeModalContent } from '@/courses/LessonResumeModalContent'
import { createModalRoute } from './createModalRoute'
import { sheetLooks } from './sheetLooks'

export const LessonResumeModalRoute = createModalRoute(LessonResumeModalContent, {
  immediate: ['onClose'],
  deferred: ['onSelectSection', 'onRestart'],
  withArgument: ['onSelectSection'],
  sheet: sheetLooks['lesson-resume-modal'],
})
