import { Redirect, useLocalSearchParams } from 'expo-router'
import { isRecord } from '@/core/isRecord'
import { getPayloadRouteParams, readRoutePayload, readStringParam } from '@/navigation/routeParamReaders'
import { libraryTabPath } from '@/navigation/screenPaths'

export function LibraryIndex() {
  const { initialTab, payloadId } = useLocalSearchParams()
  const named = getPayloadRouteParams(readRoutePayload(payloadId), 'LibraryMain')
  return <Redirect href={libraryTabPath(isRecord(named) ? named.initialTab : readStringParam(initialTab))} />
}
