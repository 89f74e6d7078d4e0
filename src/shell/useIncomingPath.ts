import { type Href, useRouter } from 'expo-router'
import { useEffect } from 'react'
import { Platform } from 'react-native'
import { normalizeIncomingPath } from '@/navigation/normalizeIncomingPath'

const withoutGroup = (path: string) => path.replace('/(tabs)', '')

/** A phone's router rewrites links itself; in a browser the page's own address is the link. */
export function useIncomingPath() {
  const router = useRouter()
  useEffect(() => {
    if (Platform.OS !== 'web') return
    const path = window.location.pathname + window.location.search
    const target = normalizeIncomingPath(path)
    if (withoutGroup(target) !== path) router.replace(target as Href)
  }, [router])
}
