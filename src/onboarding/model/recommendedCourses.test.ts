import { type CourseSimulation, getRecommendedCourses } from './recommendedCourses'

const simulation = (id: string, over: Partial<CourseSimulation> = {}): CourseSimulation => ({
  id,
  title: id,
  thumbnailUrl: `${id}.jpg`,
  difficulty: 'beginner',
  displayOrder: 1,
  characterId: 'vezid',
  category: { name: 'Korean-Life' },
  subcategory: null,
  ...over,
})
const answers = { koreanLevel: 'elementary', motivation: 'kpop' }
const market = { id: 'market', name: 'Market', displayOrder: 1 }

test('one row for each course that fits, then names of what is to come', () => {
  const rows = getRecommendedCourses(
    [
      simulation('late'),
      simulation('second', { subcategory: market, displayOrder: 2 }),
      simulation('first', { subcategory: market, displayOrder: 1 }),
      simulation('hard', { difficulty: 'advanced' }),
      simulation('travel', { category: { name: 'Travel' } }),
      simulation('other', { characterId: 'zuduz' }),
    ],
    { id: 'vezid' },
    answers,
    ['One', 'Two'],
  )
  expect(rows.map(({ id, name, thumbnailUrl }) => [id, name, thumbnailUrl])).toEqual([
    ['market', 'Market', 'first.jpg'],
    ['late', 'late', 'late.jpg'],
    ['placeholder-2', 'One', 'first.jpg'],
    ['placeholder-3', 'Two', 'travel.jpg'],
    ['placeholder-4', 'One', 'second.jpg'],
  ])
})

test('without anything to show there are still five rows', () => {
  const rows = getRecommendedCourses([], undefined, answers, [])
  expect(rows).toHaveLength(5)
  expect(rows[0]).toMatchObject({ name: 'Coming soon', thumbnailUrl: null, isPlaceholder: true })
})
