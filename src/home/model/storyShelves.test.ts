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

test('on top stands what was watched last, else the first drama that is still to be watched', () => {
  const soon = episode({ availabilityStatus: 'coming_soon', isPlayable: false })
  const cleared = drama('cleared', { episodes: [episode({ isCompleted: true }), soon] })
  const seen = (id: string, lastViewedAt: string) => drama(id, { episodes: [episode({ lastViewedAt })] })
  const hero = (...catalog: DramaCatalogItem[]) => select(catalog).inProgressTheme?.dramaId
  expect(hero(cleared, drama('locked', { episodes: [soon] }), drama('open'))).toBe('open')
  expect(
    hero(seen('a', '2026-01-01'), seen('b', '2026-02-01'), seen('c', '2026-02-01'), seen('d', 'x')),
  ).toBe('b')
})
