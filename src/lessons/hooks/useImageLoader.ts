import { useEffect, useState } from 'react'
import { LoggerService } from '@/core/loggerService'
import { getImageUrl } from '@/vocabulary/mediaUtils'

type ImageUrls = Readonly<Record<string, string | null>>
type Loaded = { key: string; imageUrls: ImageUrls; isLoading: boolean }

const none: ImageUrls = {}

/** Asks the backend what image keys stand for. A new list starts anew; late answers for the old one are dropped. */
export function useMultipleImageLoader(sources: readonly string[]): Omit<Loaded, 'key'> {
  const key = [...new Set(sources)].filter(Boolean).join('\u0000')
  const [loaded, setLoaded] = useState<Loaded | null>(null)
  useEffect(() => {
    if (!key) return
    let isCurrent = true
    const store = (imageUrls: ImageUrls) => isCurrent && setLoaded({ key, imageUrls, isLoading: false })
    Promise.all(key.split('\u0000').map(async (source) => [source, await getImageUrl(source)] as const)).then(
      (entries) => store(Object.fromEntries(entries)),
      (error: unknown) => {
        LoggerService.error('useImageLoader', 'Failed to load images', error)
        store(none)
      },
    )
    return () => {
      isCurrent = false
    }
  }, [key])
  return loaded?.key === key ? loaded : { imageUrls: none, isLoading: key !== '' }
}

export function useImageLoader(source: string | null | undefined) {
  const { imageUrls, isLoading } = useMultipleImageLoader(source ? [source] : [])
  return { imageUrl: (source && imageUrls[source]) || null, isLoading }
}
