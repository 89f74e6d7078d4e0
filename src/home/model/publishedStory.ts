import { resolveCatalogTexts } from '@/drama/localizedText'
import type { DramaCatalogEpisode, DramaCatalogItem } from '@/drama/types'

/** A drama as the story tab shows it. */
export type StoryTheme = {
  dramaId: string
  title: string
  tease: string
  portraitUrl: string | null
  storyCategoryId: string | null
  storyCategoryLabel: string | null
  storyLevel: number | null
  episodes: DramaCatalogEpisode[]
}

export type PublishedStory = { themes: StoryTheme[] }

export type StoryThemeStatus = 'cleared' | 'current' | 'locked'

const readStoryLevel = (level: number | null | undefined) =>
  typeof level === 'number' ? Math.max(1, Math.floor(level)) : null

/** Null when there is no drama to show. */
export function createStoryFromPublishedCatalog(
  catalog: DramaCatalogItem[],
  language: string,
): PublishedStory | null {
  const themes = catalog
    .filter(
      ({ availabilityStatus, isStoryVisible, episodes }) =>
        availabilityStatus === 'published' && isStoryVisible !== false && episodes.length > 0,
    )
    .map((drama): StoryTheme => {
      const { title, description } = resolveCatalogTexts(drama, language)
      return {
        dramaId: drama.dramaId,
        title,
        tease: description,
        portraitUrl: drama.posterUrl || null,
        storyCategoryId: drama.storyCategoryId ?? null,
        storyCategoryLabel: drama.storyCategoryLabel ?? null,
        storyLevel: readStoryLevel(drama.storyLevel),
        episodes: drama.episodes,
      }
    })
  return themes.length > 0 ? { themes } : null
}

/** Episodes that are still to come don't keep a theme from being cleared. */
export function getThemeStatus({ episodes }: StoryTheme): StoryThemeStatus {
  const released = episodes.filter(({ availabilityStatus }) => availabilityStatus !== 'coming_soon')
  if (released.length > 0 && released.every(({ isCompleted }) => isCompleted)) return 'cleared'
  const isOpen = episodes.some((one) => one.isPlayable || one.accessStatus === 'playable' || one.isCompleted)
  return isOpen ? 'current' : 'locked'
}

export const getThemeProgress = ({ episodes }: StoryTheme) =>
  episodes.filter(({ isCompleted }) => isCompleted).length

export const getThemeTotal = ({ episodes }: StoryTheme) => episodes.length
