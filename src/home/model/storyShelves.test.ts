import type { DramaCatalogEpisode, DramaCatalogItem } from '@/drama/types'
import { createStoryFromPublishedCatalog } from './publishedStory'
import { getThemeLevelSpec, selectStoryHomeThemes } from './storyShelves'

const episode = (more?: Partial<DramaCatalogEpisode>): DramaCatalogEpisode => ({
  episodeId: 'e',
  displayOrder: 1,
  availabilityStatus: 'published',
  isPlayable: true,
  ...more,
})
const drama = (dramaId: string, more?: Partial<DramaCatalogItem>): DramaCatalogItem => ({
  dramaId,
  title: dramaId,
  availabilityStatus: 'published',
  episodes: [episode()],
  ...more,
})
const select = (catalog: DramaCatalogItem[], level: string | null = null) =>
  selectStoryHomeThemes(createStoryFromPublishedCatalog(catalog, 'de'), level)

test('only published, visible dramas with episodes are shown, also without their language maps', () => {
  const catalog = [
    drama('coming', { availabilityStatus: 'coming_soon' }),
    drama('hidden', { isStoryVisible: false }),
    drama('empty', { episodes: [] }),
    drama('bare', { titleI18n: null }),
    drama('translated', { titleI18n: { en: 'Rain', de: 'Regen' } }),
  ]
  expect(createStoryFromPublishedCatalog(catalog, 'de')?.themes.map(({ title }) => title)).toEqual([
    'bare',
    'Regen',
  ])
  expect(createStoryFromPublishedCatalog(catalog.slice(0, 3), 'de')).toBeNull()
})

test.each<[Partial<DramaCatalogItem>, string, string]>([
  [{ storyCategoryId: 'Daily_Life' }, 'daily-life', 'Lv.2'],
  [{ storyCategoryId: 'k culture', storyLevel: 0 }, 'culture', 'Lv.1'],
  [{ storyCategoryId: ' ', storyCategoryLabel: 'Vocabulary', storyLevel: 5.7 }, 'voca', 'Lv.5'],
  [{ storyCategoryId: 'constructor' }, 'new-stories', 'Lv.3'],
  [{ title: 'Real Korean Basics' }, 'basic-korean', 'Lv.1'],
  [{ description: 'Korean in Action' }, 'basic-korean', 'Lv.2'],
  [{ title: 'Essential Korean Words' }, 'voca', 'Lv.2'],
])('%j stands on the shelf %s as %s', (more, shelf, label) => {
  const { shelves, inProgressTheme } = select([drama('d', more)])
  expect([shelves.map(({ id }) => id), getThemeLevelSpec(inProgressTheme!).label]).toEqual([[shelf], label])
})

test('the learner’s level comes first, and the shelves keep their order', () => {
  const catalog = [drama('a'), drama('b', { storyCategoryId: 'romance' })]
  expect(select(catalog, 'beginner').shelves).toMatchObject([
    { id: 'recommended', themes: [{ dramaId: 'b' }] },
    { id: 'romance' },
    { id: 'new-stories' },
  ])
})

test.each([
  ['what was watched last', 'a:begun:2026-01-01 b:begun:2026-02-01 c:begun:2026-02-01 d:begun:x', 'b'],
  ['the first that can be watched', 'a:done b:locked c:new', 'c'],
  ['what is begun, not what was finished since', 'a:begun:2026-01-01 b:done:2026-02-01 c:new', 'a'],
  ['what follows a finished one', 'a:new b:done:2026-02-01 c:locked d:new', 'd'],
  ['the first again after the end', 'a:new b:done:2026-02-01', 'a'],
  ['what was watched last, once all are finished', 'a:done:2026-01-01 b:done:2026-02-01', 'b'],
])('on top stands %s', (_, dramas, expected) => {
  const soon = episode({ availabilityStatus: 'coming_soon', isPlayable: false })
  const catalog = dramas.split(' ').map((one) => {
    const [id, state, lastViewedAt] = one.split(':')
    const first = state === 'locked' ? soon : episode({ isCompleted: state === 'done', lastViewedAt })
    return drama(id!, { episodes: [first, soon] })
  })
  expect(select(catalog).inProgressTheme?.dramaId).toBe(expected)
})

test('what is finished is recommended last', () => {
  const done = { storyLevel: 2, episodes: [episode({ isCompleted: true })] }
  const { shelves } = select([drama('done', done), drama('new', { storyLevel: 2 })], 'beginner')
  expect(shelves[0]).toMatchObject({ id: 'recommended', themes: [{ dramaId: 'new' }, { dramaId: 'done' }] })
})
