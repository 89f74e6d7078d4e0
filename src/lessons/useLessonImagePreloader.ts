import { useMemo } from 'react'
import type { LessonItem, WordMediaFields } from '@/core/records/lesson'
import { waitAtMost } from '@/core/wait'
import { Image } from '@/ui/Image'
import { type PreloadState, usePreload } from './hooks/usePreload'
import { getImageKey, getLetterPictureUrl, loadCardImageUrl } from './services/cardMedia'
import type { PreloadedImageEntry } from './types'

const IMAGE_LIMIT_MS = 8000

type LessonImageSource = WordMediaFields & { src: string }

/** The pictures of a lesson, each once, by the key under which a card looks for it. */
export function extractImageSources(items: readonly LessonItem[]): LessonImageSource[] {
  const sources = new Map<string, LessonImageSource>()
  const add = (media: WordMediaFields) => {
    const src = getImageKey(media)
    if (src && !sources.has(src)) sources.set(src, { ...media, src })
  }
  for (const item of items) {
    if (item.screenType === 'letter_pronunciation')
      add({ imgSrc: getLetterPictureUrl(item) ?? undefined, mediaType: item.mediaType })
    if (item.screenType === 'Image_pronunciation') add(item)
    if (item.screenType === 'Image_quiz' || item.screenType === 'Voice_quiz') item.options?.forEach(add)
  }
  return [...sources.values()]
}

async function preloadLessonImage(source: LessonImageSource): Promise<PreloadedImageEntry> {
  let url: string | null = null
  try {
    url = await loadCardImageUrl(source)
    if (!url) return { url, loaded: false }
    return { url, loaded: await waitAtMost(Image.prefetch(url), IMAGE_LIMIT_MS, false) }
  } catch {
    return { url, loaded: false }
  }
}

type LessonImagePreloader = PreloadState<PreloadedImageEntry> & {
  /** By image key; goes into the lesson's parameters. */
  preloadedImageUrls: Record<string, PreloadedImageEntry>
  allImagesLoaded: boolean
}

/** Fetches the pictures of a lesson's cards. */
export function useLessonImagePreloader(items: readonly LessonItem[]): LessonImagePreloader {
  const requests = useMemo(() => extractImageSources(items), [items])
  const state = usePreload({
    listKey: requests.map(({ src }) => src).join('|'),
    requests,
    keyOf: ({ src }) => src,
    fetchOne: preloadLessonImage,
    needed: 6,
  })
  return { ...state, preloadedImageUrls: state.entries, allImagesLoaded: state.isDone }
}
