import { toVideoSubtitleData } from './clipRecord'
import { orderFeed, seededShuffle } from './feedOrder'
import { RESTING_WHEEL, settleSwipe, stepWheel } from './paging'
import { describeCompletion } from './topicCompletion'

const page = (ids: string) => [...ids].map((video_id) => ({ video_id }))
const order = (source: Omit<Parameters<typeof orderFeed>[0], 'seed'>) =>
  orderFeed({ ...source, seed: 2 ** 31 - 5 })
    .map(({ video_id }) => video_id)
    .join('')

test.each([0, 1])('the shuffle with seed %s', (seed) => {
  expect(seededShuffle([...'abcdefghij'], seed).join('')).toBe('badfcehjgi')
})

test('a further page moves no clip and doubles none; the last one brings four more rounds', () => {
  const first = order({ pages: [page('abcdef')], hasNextPage: true })
  const whole = order({ pages: [page('abcdef'), page('fghi')], hasNextPage: false })
  expect(first).toHaveLength(6)
  expect(whole.slice(0, 6)).toBe(first)
  expect([...whole].sort().join('')).toBe([...'abcdefghi'].map((id) => id.repeat(5)).join(''))
})

test('a chosen bookmark comes first, and the others keep their order', () => {
  const source = { pages: [page('abcdef')], hasNextPage: true }
  const plain = order(source)
  expect(order({ ...source, pinned: { video_id: plain[3]! } })).toBe(plain[3] + plain.replace(plain[3]!, ''))
})

test('a bad row costs only what is bad in it', () => {
  const times = { startTime: 0, endTime: 1 }
  const linesOf = (subtitles_data: unknown) =>
    toVideoSubtitleData({ video_id: 'a', subtitles_data })?.subtitles_data
  expect([null, {}, 'text'].map(linesOf)).toEqual([[], [], []])
  expect(
    linesOf([
      null,
      { text: '없다' },
      { ...times },
      { ...times, text: '네', en: {}, wordTimings: [{ word: '네' }] },
    ]),
  ).toEqual([{ ...times, text: '네', en_i18n: {}, wordTimings: [] }])
  expect(toVideoSubtitleData({ video_id: 7 })).toBeNull()
  expect(
    toVideoSubtitleData({
      video_id: 'a',
      practice_scenarios: { category_id: 'x', subcategory_ids: ['a', 3] },
    }),
  ).toMatchObject({ video_title: '', category_id: null, subcategory_ids: ['a'] })
})

test.each([
  ['a short slow drag', -60, -0.1, 0],
  ['a flick', -60, -0.8, 1],
  ['a long drag down', 300, 0, -1],
  ['a drag that is thrown back', -300, 0.8, 0],
])('%s', (_name, distance, speed, turn) => expect(settleSwipe(distance, speed, 800)).toBe(turn))

test.each([
  ['a touchpad that runs out', 16, Array.from({ length: 80 }, (_, at) => 300 * 0.96 ** at), [1]],
  ['a wheel that keeps turning', 100, Array(10).fill(-100), [-1, -1]],
  ['single notches', 200, [100, 100, -100], [1, 1, -1]],
])('%s', (_name, everyMs, deltas, expected) => {
  let wheel = RESTING_WHEEL
  const turns = deltas.flatMap((delta, at) => {
    const step = stepWheel(wheel, delta, at * everyMs)
    wheel = step.wheel
    return step.turn || []
  })
  expect(turns).toEqual(expected)
})

test('a topic is complete when as many of its clips are watched as it has', () => {
  const history = [
    { videoId: 'a', categoryId: 'travel', watchedAt: 1000 },
    { videoId: 'b', categoryId: null, watchedAt: 2000 },
    { videoId: 'c', categoryId: 'travel', watchedAt: 4000 },
  ]
  const counts = { total: 4, byCategory: { travel: 2, topik: 0 } }
  expect([describeCompletion(history, counts, null), describeCompletion(history, counts, 'topik')]).toEqual([
    null,
    null,
  ])
  expect(describeCompletion(history, counts, 'travel')).toMatchObject({
    watched_video_ids: ['c', 'a'],
    span_seconds: 3,
  })
})
