import { Redirect, useLocalSearchParams } from 'expo-router'
import { readStringParam } from '@/navigation/routeParamReaders'
import { libraryTabPath } from '@/navigation/screenPaths'

export function LibraryIndex() {
  const { initialTab } = useLocalSearchParams()
  return <Redirect href={libraryTabPath(readStringParam(initialTab))} />
}
