import type { WordMediaFields } from '@/core/records/lesson'
import { getCardImageUrl } from '../services/cardMedia'
import { useMultipleImageLoader } from './useImageLoader'

/** The pictures of a card's options, in their order; null while the backend is asked for an address. */
export function useOptionImages(
  options: readonly WordMediaFields[],
  getPreloadedImageUrl: (key: string) => string | null,
): (string | null)[] {
  const known = options.map((option) => getCardImageUrl(option, getPreloadedImageUrl))
  const { imageUrls } = useMultipleImageLoader(
    options.map(({ imgSrc }, place) => (known[place] ? '' : (imgSrc ?? ''))),
  )
  return options.map(({ imgSrc }, place) => known[place] ?? (imgSrc ? (imageUrls[imgSrc] ?? null) : null))
}
