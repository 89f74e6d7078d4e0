import { coerceLessonMainParams } from '@/navigation/routeParamCoercion'
import { useLegacyRoute } from '@/navigation/useLegacyRoute'
import { LessonScreen } from './LessonScreen'

/** The card lessons of the story and the library tab. */
export function LessonMain() {
  return <LessonScreen {...useLegacyRoute('LessonMain', coerceLessonMainParams)} />
}
