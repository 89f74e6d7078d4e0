import { getThemeStatus, type PublishedStory, type StoryTheme } from './publishedStory'

/** In the order in which they stand. */
const CATEGORY_SHELVES = ['basic-korean', 'voca', 'romance', 'daily-life', 'culture', 'new-stories'] as const

type CategoryShelfId = (typeof CATEGORY_SHELVES)[number]

export type StoryHomeShelf = { id: CategoryShelfId | 'recommended'; themes: StoryTheme[] }
export type StoryHomeSelection = { inProgressTheme: StoryTheme | null; shelves: StoryHomeShelf[] }
export type StoryLevelTone = 'basic' | 'easy' | 'drama'

const CATEGORIES = new Map<string, CategoryShelfId>([
  ['basic-korean', 'basic-korean'],
  ['voca', 'voca'],
  ['vocab', 'voca'],
  ['vocabulary', 'voca'],
  ['romance', 'romance'],
  ['daily-life', 'daily-life'],
  ['k-culture', 'culture'],
  ['culture', 'culture'],
])

const USER_LEVELS = ['absolute_beginner', 'beginner', 'elementary', 'intermediate']

/** A drama without a category or a level is told by its words. */
const saysAnyOf =
  (...phrases: string[]) =>
  ({ title, tease }: StoryTheme) =>
    phrases.some((phrase) => `${title} ${tease}`.toLowerCase().includes(phrase))

const isLevelOneBasicKoreanTheme = saysAnyOf('real korean basic', 'real moments')
const isLevelTwoBasicKoreanTheme = saysAnyOf('korean in action', 'korean action', 'short korean sentences')
const isVocaTheme = saysAnyOf('essential korean')

function resolveStoryShelf(theme: StoryTheme): CategoryShelfId {
  const given = theme.storyCategoryId?.trim() || theme.storyCategoryLabel?.trim() || ''
  const category = CATEGORIES.get(given.toLowerCase().replace(/[\s_]+/g, '-'))
  if (category) return category
  if (isLevelOneBasicKoreanTheme(theme) || isLevelTwoBasicKoreanTheme(theme)) return 'basic-korean'
  return isVocaTheme(theme) ? 'voca' : 'new-stories'
}

export function getThemeStoryLevel(theme: StoryTheme): number {
  if (theme.storyLevel !== null) return theme.storyLevel
  if (isLevelOneBasicKoreanTheme(theme)) return 1
  return resolveStoryShelf(theme) === 'new-stories' ? 3 : 2
}

export function getThemeLevelSpec(theme: StoryTheme): { label: string; tone: StoryLevelTone } {
  const level = getThemeStoryLevel(theme)
  return { label: `Lv.${level}`, tone: level === 1 ? 'basic' : level === 2 ? 'easy' : 'drama' }
}

/** 0 for a theme that was never viewed. */
const getThemeLastViewedTimestamp = ({ episodes }: StoryTheme) =>
  Math.max(0, ...episodes.map(({ lastViewedAt }) => Date.parse(lastViewedAt ?? '') || 0))

function findMostRecentlyViewedTheme(themes: StoryTheme[]): StoryTheme | undefined {
  const times = themes.map(getThemeLastViewedTimestamp)
  const latest = Math.max(0, ...times)
  return latest > 0 ? themes[times.indexOf(latest)] : undefined
}

/** What is begun, else what follows the theme watched last. A finished one only when there is no other. */
function findInProgressTheme(themes: StoryTheme[]): StoryTheme | null {
  const open = themes.filter((theme) => getThemeStatus(theme) === 'current')
  const last = findMostRecentlyViewedTheme(themes)
  const next = last && open.find((theme) => themes.indexOf(theme) > themes.indexOf(last))
  return findMostRecentlyViewedTheme(open) ?? next ?? open[0] ?? last ?? themes[0] ?? null
}

function putFinishedLast(themes: StoryTheme[]): StoryTheme[] {
  const finished = themes.filter((theme) => getThemeStatus(theme) === 'cleared')
  return [...themes.filter((theme) => !finished.includes(theme)), ...finished]
}

/** The theme on top, and the shelves below it. A theme may stand in several places. */
export function selectStoryHomeThemes(
  story: PublishedStory | null,
  userLevel: string | null,
): StoryHomeSelection {
  const themes = story?.themes ?? []
  const level = USER_LEVELS.indexOf(userLevel ?? '') + 1
  const shelves: StoryHomeShelf[] = [
    {
      id: 'recommended',
      themes: putFinishedLast(themes.filter((theme) => getThemeStoryLevel(theme) === level)),
    },
    ...CATEGORY_SHELVES.map((id) => ({
      id,
      themes: themes.filter((theme) => resolveStoryShelf(theme) === id),
    })),
  ]
  return {
    inProgressTheme: findInProgressTheme(themes),
    shelves: shelves.filter((shelf) => shelf.themes.length > 0),
  }
}
