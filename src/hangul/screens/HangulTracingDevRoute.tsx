import { Redirect, useLocalSearchParams, useRouter } from 'expo-router'
import { HangulTracingDevScreen } from './HangulTracingDevScreen'

const first = (value?: string | string[]) => (Array.isArray(value) ? value[0] : value)

/** Opens only from the library. */
export function HangulTracingDevRoute() {
  const router = useRouter()
  const params = useLocalSearchParams<{ character?: string; source?: string }>()
  const character = first(params.character) || undefined
  if (first(params.source) !== 'library') return <Redirect href="/(tabs)/library/tabs/alphabet" />
  return (
    <HangulTracingDevScreen
      key={character ?? 'ㄱ'}
      initialCharacter={character}
      onClose={() => (router.canGoBack() ? router.back() : router.replace('/login'))}
    />
  )
}
