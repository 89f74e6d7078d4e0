import { openLessonResumeModalRoute } from '@/navigation/modalRouteOpeners'
import { useModalRoute } from '@/navigation/useModalRoute'
import type { LessonResumeModalContentProps } from './LessonResumeModalContent'

export type LessonResumeModalProps = LessonResumeModalContentProps & { isVisible: boolean }

/** Asks where to go on in a scene. It draws nothing in place: the sheet is a route. */
export function LessonResumeModal({ isVisible, ...props }: LessonResumeModalProps) {
  useModalRoute(openLessonResumeModalRoute, { visible: isVisible, ...props }, 'onClose')
  return null
}
