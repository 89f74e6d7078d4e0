import type { Motivation } from '@/core/recordSchemas'
import type { CourseCategory, TalkingStyle } from '@/core/records/course'
import type { CourseWithProgress } from '@/courses/types'
import { getAvailableCategories, getPreferredCategoryId } from './categorySelection'
import { buildCoursePath, getAvailableStyles, getRoadmapStops, type RoadmapStop } from './coursePath'

const category = (name: string, isLegacy = false): CourseCategory => ({
  id: name,
  name,
  displayOrder: 1,
  isLegacy,
})
const [life, travel, career] = [category('Korean Life'), category('Travel & Food'), category('Career Talk')]

/** One letter for each scene: d done, s started, - untouched. */
function course(
  displayOrder: number,
  scenes: string,
  more: Partial<CourseWithProgress> & { at?: string } = {},
) {
  const id = `${displayOrder}${more.talkingStyle ?? ''}`
  const items = [...scenes].map((_, place) => ({
    id: `${id}/${place}`,
    sceneId: `${id}/${place}`,
    itemType: 'simulation_card',
    displayOrder: place,
    isRequired: true,
  }))
  const itemProgress = items.flatMap(({ id: itemId, itemType }, place) =>
    scenes[place] === '-'
      ? []
      : [
          {
            itemId,
            itemType,
            status: scenes[place] === 'd' ? 'completed' : 'in_progress',
            completedAt: more.at,
          },
        ],
  )
  const status = /^d+$/.test(scenes) ? 'completed' : itemProgress.length > 0 ? 'in_progress' : 'not_started'
  const progress = { status, itemProgress }
  return {
    id,
    displayOrder,
    items,
    progress,
    category: life,
    talkingStyle: 'polite',
    ...more,
  } as CourseWithProgress
}

const SIGNS = { current: '>', preview: 'P', open: 'o', locked: 'x' }
const signs = (stops: RoadmapStop[]) => stops.map(({ look }) => SIGNS[look]).join('')
const casual = { talkingStyle: 'casual' }
const legacy = { category: category('Old', true) }

test.each<[string, CourseWithProgress[], TalkingStyle, string]>([
  [
    'a newcomer sees two episodes ahead',
    [1, 2, 3, 4].map((n) => course(n, '--')),
    'polite',
    '1:>x 2:Px 3:Px',
  ],
  ['what was begun further on is current', [course(1, 'd-ds-')], 'polite', '1:ooo>x'],
  [
    'a touched scene is never locked',
    [course(1, '--'), course(2, 's-d'), course(3, 'd-')],
    'polite',
    '1:>x 2:oxo 3:ox',
  ],
  [
    'the style picks among siblings',
    [course(1, '-'), course(1, '-', casual), course(2, '-')],
    'casual',
    '1casual:> 2:P',
  ],
  [
    'an episode done in another style lies behind',
    [course(1, '--'), course(1, 'dd', casual), course(2, '-')],
    'polite',
    '1:oo 2:>',
  ],
  ['a path that is done has no current item', [course(1, 'dd'), course(2, 'd')], 'polite', '1:oo 2:o'],
  [
    'a legacy category locks nothing',
    [1, 2, 3, 4].map((n) => course(n, '--', legacy)),
    'polite',
    '1:>o 2:oo 3:oo 4:oo',
  ],
  [
    'courses that stand in are of one category',
    [course(1, '-', { category: travel }), course(2, '-', { category: career })],
    'polite',
    '1:>',
  ],
])('%s', (_name, courses, style, expected) => {
  const { chapters } = buildCoursePath(courses, life.id, style)
  expect(chapters.map(({ course: { id }, stops }) => `${id}:${signs(stops)}`).join(' ')).toBe(expected)
})

test.each([
  ['d-s-', true, 'oo>x'],
  ['d-s-', false, 'oo>o'],
  ['ddd', true, 'ooo'],
])('the roadmap of %s (sequential: %s) is %s', (scenes, isSequential, expected) =>
  expect(signs(getRoadmapStops(course(1, scenes, { isSequential })))).toBe(expected),
)

test('travel is offered politely only', () => {
  const both = (more: object) => [course(1, '-', { ...more, ...casual }), course(1, '-', more)]
  expect(getAvailableStyles(both({}), life.id)).toEqual(['polite', 'casual'])
  expect(getAvailableStyles(both({ category: travel }), travel.id)).toEqual(['polite'])
})

test('only categories with courses get a tab', () => {
  const all = [category('K-Pop'), life, travel, category('Old', true)]
  expect(getAvailableCategories(all, [{ category: travel }])).toEqual([travel])
  expect(getAvailableCategories(all, [])).toEqual([life, travel])
})

test.each<[string, CourseWithProgress[], Motivation | null, CourseCategory]>([
  ['the motivation', [course(1, '-')], 'traveling', travel],
  ['Korean life without one', [], null, life],
  ['what was begun', [course(1, '-'), course(1, 's', { category: career })], 'traveling', career],
  [
    'what was completed last',
    [
      course(1, 's'),
      course(1, 'd', { category: career, at: '2026-02-02' }),
      course(1, 'd', { category: travel, at: '2026-02-01' }),
    ],
    null,
    career,
  ],
])('the first category follows %s', (_name, courses, motivation, { id }) =>
  expect(getPreferredCategoryId([career, travel, life], courses, motivation)).toBe(id),
)
