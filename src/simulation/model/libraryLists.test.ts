import { getSimulationSections, groupSimulations, type SimulationListItem } from './libraryLists'

const shelf = (id: string, categoryId = '') => ({ id, name: id, categoryId, displayOrder: 0 })
const library = {
  categories: [shelf('life'), shelf('work'), shelf('empty')],
  subcategories: [
    shelf('cafe', 'life'),
    shelf('home', 'life'),
    shelf('park', 'life'),
    shelf('office', 'work'),
  ],
  simulations: [
    ['a', 'life', 'cafe'],
    ...[...'bcde'].map((id) => [id, 'life', 'home']),
    ['f', 'life', null],
    ['g', 'life', 'office'],
    ['h', 'work', 'office'],
    ['i', null, null],
  ].map(([id, categoryId, subcategoryId]) => ({ id, categoryId, subcategoryId }) as SimulationListItem),
}
const ids = (items: SimulationListItem[]) => items.map(({ id }) => id).join('')

test('a tab has a row of three for each subcategory with something in it, and the others last', () => {
  const groups = groupSimulations(library.simulations, library.subcategories, 'life')
  expect(
    groups.map((group) => [group.subcategory?.id, ids(group.simulations), ids(group.allSimulations)]),
  ).toEqual([
    ['cafe', 'a', 'a'],
    ['home', 'bcd', 'bcde'],
    [undefined, 'f', 'f'],
  ])
})

test.each([
  ['home', 'life', 'home:bcde'],
  [null, 'life', 'home:bcde others:fg cafe:a'],
  [null, null, 'life:abcdefg work:h others:i'],
])('the page of subcategory %s in category %s', (subcategoryId, categoryId, expected) => {
  const sections = getSimulationSections(library, { subcategoryId, categoryId })
  expect(sections.map(({ shelf, items }) => `${shelf?.id ?? 'others'}:${ids(items)}`).join(' ')).toBe(
    expected,
  )
})
