import type { SimulationData, StoredSegment } from '@/courses/simulationRecords'
import { transformDataToMeta, transformSegmentsToMeta } from '@/courses/simulationTransform'
import { deriveTeachingClipAudioStoragePath } from './bootMedia'
import {
  getScopedTeachingSegments,
  scopeConversationMetadataToSegmentRange,
  transformTeachingSegmentsToMeta,
} from './segmentScope'
import { buildTeachingCompletionItems } from './teachingItems'

const line = (sentence: string, more: Partial<StoredSegment> = {}): StoredSegment => ({
  startTime: 10,
  endTime: 14,
  sentence,
  ...more,
})
const word = (startTime: number, endTime = startTime + 0.5) => [{ word: '네', startTime, endTime }]
const range = (start: number, end: number) => ({ start, end })

test.each<[string, Partial<StoredSegment>, string | undefined, number | undefined]>([
  ['two seconds of silence', { words: word(12), speakTime: 13 }, undefined, 13],
  ['a longer silence', { words: word(12.347), speakTime: 13 }, 'user', 11.85],
  ['a named turn without words', { speaker: 'user', speakTime: 13 }, 'user', 13],
  ['a speaker that is null', { speaker: null, words: word(13) }, undefined, undefined],
  ['a teaching segment', { kind: 'teaching', speaker: 'user', words: word(13) }, undefined, undefined],
])('who speaks after %s', (_, stored, speaker, speakTime) => {
  expect(transformSegmentsToMeta([line('네', stored)]).segments[0]).toMatchObject({ speaker, speakTime })
})

test('a missing translation comes from the record, an empty one stays', () => {
  const stored = line('네', { es: '', en_i18n: { ja: 'はい', es: 'sí', zhHant: '是' } })
  expect(transformSegmentsToMeta([stored]).segments[0]).toMatchObject({ ja: 'はい', es: '', 'zh-TW': '是' })
})

describe('a conversation cut to a scene', () => {
  const nextOptions = [{ nextSegmentId: 2 }, { nextSegmentId: 4 }]
  const whole = transformDataToMeta({
    segments: [line('0'), line('1', { nextOptions }), line('2', { nextSegmentId: 3 }), line('3'), line('4')],
  })

  test('counts from 0, and ends where a link leads out of it', () => {
    expect(scopeConversationMetadataToSegmentRange(whole, range(1, 2)).segments).toMatchObject([
      {
        sourceSegmentIndex: 1,
        nextSegmentId: -1,
        nextOptions: [{ nextSegmentId: 1 }, { nextSegmentId: -1 }],
      },
      { sourceSegmentIndex: 2, nextSegmentId: -1 },
    ])
  })

  test.each([
    [range(3, 1), range(1, 3)],
    [range(-3, 1), range(0, 1)],
    [range(7, 9), range(4, 4)],
  ])('%j keeps %j', (asked, kept) => {
    expect(scopeConversationMetadataToSegmentRange(whole, asked).segmentRange).toEqual(kept)
  })
})

const plain = [...'abcde'].map((name) => line(name))
const mapped = [0, 0, 2, 2, 3].map((teachingGroupStart, at) => ({ ...plain[at]!, teachingGroupStart }))
const groups = [
  { groupStart: 0, groupEnd: 3, segments: [line('x')] },
  { groupStart: 4, groupEnd: 8, segments: plain },
]

test.each<[string, Partial<SimulationData>, ReturnType<typeof range> | null, string]>([
  ['those that name the range', { teachingSegments: mapped }, range(2, 3), 'cde'],
  ['none when all name another', { teachingSegments: mapped }, range(1, 1), ''],
  ['by place when none names one', { teachingSegments: plain }, range(1, 2), 'bc'],
  ['the first group that overlaps', { teachingGroupAssets: groups }, range(3, 4), 'x'],
  ['by place within a group', { teachingGroupAssets: groups }, range(5, 6), 'bc'],
  ['all, without a range', { teachingGroupAssets: groups, teachingSegments: mapped }, null, 'abcde'],
])('the expressions of a scene: %s', (_, data, asked, expected) => {
  const found = getScopedTeachingSegments({ segments: [], ...data }, asked)
  expect(found.map(({ sentence }) => sentence).join('')).toBe(expected)
})

test('an expression is heard on its clip’s clock, or on that of the teaching film', () => {
  const teachingSegments = [
    line('하나', { videoFileId: 'c' }),
    line(' '),
    line('둘', { videoFileId: 'c', startTime: 12.5, syllableTimings: word(12.8, 13.2) }),
    line('셋', { startTime: 20, endTime: 22, words: word(20.4) }),
  ]
  const { segments } = transformTeachingSegmentsToMeta(
    { segments: [], teachingSegments },
    { teachingClipAudioUrls: new Map([['c', 'clip']]) },
  )!
  expect(segments.map(({ nextSegmentId }) => nextSegmentId)).toEqual([1, 2, 3, -1])
  expect(segments[2]?.speakTime).toBe(13.3)
  expect(
    buildTeachingCompletionItems(segments, 'film').map((item) => [
      item.sourceSegmentIndex,
      item.audioUrl,
      item.playbackStartTime,
      item.playbackEndTime,
    ]),
  ).toEqual([
    [0, 'clip', 0, 4],
    [2, 'clip', 2.8, 4],
    [3, 'film', 20.4, 22],
  ])
})

test.each([
  ['media/characters/x/teaching-clips/raw/f.mp4', 'characters/x/teaching-clips/audio/a.m4a'],
  ['characters/x/teaching-clips/f.mp4', undefined],
])('the sound of a library clip at %s', (storagePath, expected) => {
  expect(deriveTeachingClipAudioStoragePath({ clipId: 'a:2', storagePath })).toBe(expected)
})
