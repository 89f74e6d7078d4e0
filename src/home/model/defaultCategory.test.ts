import { getDefaultCategoryId } from './defaultCategory'

const [life, drama, pop, travel] = ['Korean Life', 'K-Drama', 'K-POP', 'Travel'].map((name) => ({
  id: name,
  name,
}))

test.each([
  ['kdrama_movie' as const, [drama!, travel!, life!], 'Korean Life'],
  ['traveling' as const, [life!, travel!], 'Travel'],
  ['career' as const, [pop!, travel!, life!], 'Travel'],
  [null, [life!], 'Korean Life'],
  ['kpop' as const, [drama!, pop!], undefined],
])('who learns for %s begins with the fitting courses', (motivation, categories, expected) => {
  expect(getDefaultCategoryId(categories, motivation)).toBe(expected)
})
