import { Redirect, useLocalSearchParams } from 'expo-router'
import { useScreenRouter } from '@/navigation/useScreenRouter'
import { HangulTracingDevScreen } from './HangulTracingDevScreen'

const first = (value?: string | string[]) => (Array.isArray(value) ? value[0] : value)

const ALPHABET = '/(tabs)/library/tabs/alphabet'

/** Opens only from the library, and leads back to it after a reload, too. */
export function HangulTracingDevRoute() {
  const router = useScreenRouter()
  const params = useLocalSearchParams<{ character?: string; source?: string }>()
  const character = first(params.character) || undefined
  if (first(params.source) !== 'library') return <Redirect href={ALPHABET} />
  return (
    <HangulTracingDevScreen
      key={character ?? 'ㄱ'}
      initialCharacter={character}
      onClose={() => (router.canGoBack() ? router.back() : router.replace(ALPHABET))}
    />
  )
}
