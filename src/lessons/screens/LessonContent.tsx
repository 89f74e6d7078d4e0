import { useLocalSearchParams } from 'expo-router'
import { coerceLessonContentParams } from '@/navigation/routeParamCoercion'
import { type RawRouteParams, readStringParam } from '@/navigation/routeParamReaders'
import { useLegacyRoute } from '@/navigation/useLegacyRoute'
import { LessonContentScreen } from './LessonContentScreen'

/** The lesson of the story and the library tab. */
export function LessonContent() {
  const { navigation, route } = useLegacyRoute('LessonContent', coerceLessonContentParams)
  const { payloadId } = useLocalSearchParams() as RawRouteParams
  return <LessonContentScreen navigation={navigation} route={route} opening={readStringParam(payloadId)} />
}
