import { type Href, Redirect, useLocalSearchParams } from 'expo-router'

/** Addresses of an earlier version: courses stand in the story tab now. */
export function LegacyCourseRedirect() {
  const { coursePath, ...params } = useLocalSearchParams()
  const segments = [coursePath ?? []].flat().map(encodeURIComponent)
  return <Redirect href={{ pathname: ['/(tabs)/story', ...segments].join('/'), params } as Href} />
}
