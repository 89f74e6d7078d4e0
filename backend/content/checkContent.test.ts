/** @jest-environment node */
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import path from 'node:path'
import type { Row } from '../database'
import { content, writeContent } from '../fixtures/content'
import { findFaults } from './checkContent'
import { readContent } from './readContent'

let folder: string
beforeAll(() => {
  folder = writeContent()
})
afterAll(() => rmSync(folder, { recursive: true }))

const faultsOf = (tables: Record<string, Row[]>, media = path.join(folder, 'media')) =>
  findFaults({ hash: '', tables: new Map(Object.entries(tables)) }, media)

test('sound content has no faults, and neither has content that is only begun', () => {
  expect(faultsOf(content)).toEqual([])
  expect(faultsOf({})).toEqual([])
})

// biome-ignore lint/suspicious/noExplicitAny: the cases reach deep into documents
type Loose = Record<string, any[]>

test.each<[string, (tables: Loose) => void, string]>([
  [
    'a missing language',
    (t) => delete t.course_categories![0].name_i18n.ja,
    'course_categories, cat1: "name_i18n" has no text for ja',
  ],
  [
    'a first character behind a lock',
    (t) => (t.characters![0].unlock_policy = { type: 'streak', days: 3 }),
    'characters, c1: must be active',
  ],
  [
    'a course without surface',
    (t) => delete t.courses![0].surface_type,
    'courses, e1: "surface_type" is missing',
  ],
  [
    'a character with a single role play beside those of others',
    (t) => t.courses!.push({ ...t.courses![0], id: 'e2', character_id: null }),
    'courses, e1: would be the only role play of its character',
  ],
  [
    'a course without conversation',
    (t) => t.episode_conversations!.shift(),
    'courses, e1: needs exactly one row in episode_conversations',
  ],
  [
    'a scene without range',
    (t) => delete t.scene_phases![0].segment_end,
    'scenes, sc1: its conversation phase needs a range',
  ],
  [
    'a scene of another video',
    (t) => (t.scene_phases![0].source_content_id = 'v2'),
    'scenes, sc1: its conversation phase must name simulation v1',
  ],
  ['a scene without words', (t) => t.course_item_vocabulary!.shift(), 'scenes, sc1: has no target word'],
  [
    'a word that its scene never says',
    (t) => (t.course_item_vocabulary![0].source_segment_index = null),
    'scenes, sc1: no line says keopi',
  ],
  [
    'a taught line on a clip that is not there',
    (t) => (t.video_simulations![0].data.teachingGroupAssets = [{ segments: [{ videoFileId: 'lost' }] }]),
    'video_simulations, v1: a taught line names the unknown clip lost',
  ],
  [
    'a lost recording',
    (t) => (t.word_media![0].storage_key = 'lost'),
    'word_media, lost: the file media/word-media/words/lost/audio.mp3 is missing',
  ],
  [
    'a sentence with words run together',
    (t) => (t.word_media![2].roman = 'nejoayo'),
    'word_media, ne_joayo: has not as many',
  ],
  [
    'a text with two keys',
    (t) => t.word_media!.push({ ...t.word_media![1], storage_key: 'coffee' }),
    'word_media, coffee: has the text of keopi',
  ],
  [
    'a lesson with a word that can’t be reviewed',
    (t) => (t.lessons![0].data[0].options[0].filePath = 'gone'),
    'lessons, lesson1: there is no word_media row "gone"',
  ],
  [
    'an answer that is no option',
    (t) => (t.lessons![0].data[0].answer = 'x'),
    'lessons, lesson1: card 1 has an answer that is none',
  ],
  [
    'an unknown card',
    (t) => (t.lessons![0].data[0].screenType = 'Quiz'),
    'lessons, lesson1: card 1 has the unknown type "Quiz"',
  ],
  [
    'a drama without ending',
    (t) => (t.dramas![0].runtime.segments[1].decisions = []),
    'dramas, d1: episode d1e2 segment b neither jumps onwards nor has an ending',
  ],
  [
    'an episode that follows itself',
    (t) =>
      (t.dramas![0].runtime.segments[0].decisions[0].choices[0].route.terminalRoute.nextEpisodeId = 'd1e1'),
    'segment a leads to "d1e1"',
  ],
  [
    'two stories of one drama',
    (t) => (t.drama_episodes![0].title = 'Other'),
    'drama_episodes, d1e1: title or availability differ',
  ],
  [
    'a level without beginning',
    (t) => t.home_learning_path_level_windows!.pop(),
    'home_learning_path_level_windows, intermediate: needs a window',
  ],
  [
    'a word set that learners would finish under its place',
    (t) => delete t.home_learning_path_nodes![0].set_number,
    'home_learning_path_nodes, n1: needs a "set_number"',
  ],
  [
    'a path word with punctuation',
    (t) => (t.word_media![1].word_kor = '커피!'),
    'home_learning_path_voca_items, n1 / keopi: its word may hold',
  ],
  [
    'a story that is not out yet',
    (t) => (t.drama_episodes![0].availability_status = 'coming_soon'),
    'home_learning_path_nodes, n2: names a drama or an episode that is not published',
  ],
  [
    'a chat that begins nowhere',
    (t) => (t.scene_chat_entrypoint_cards![0].initial_scene_id = 'x'),
    'scene_chat_entrypoint_cards, chat1: its first scene',
  ],
  [
    'a chat that no episode opens any more',
    (t) => (t.scene_chat_entrypoint_cards![0].drama_episode_id = 'renamed'),
    'scene_chat_entrypoint_cards, chat1: "renamed", which opens it, is no episode',
  ],
  [
    'clips of one moment',
    (t) => (t.video_subtitles![0].created_at = t.video_subtitles![1].created_at),
    'video_subtitles, clip2: needs a "created_at" of its own',
  ],
  [
    "a drama's title without English",
    (t) => (t.drama_episodes![0].title_i18n = t.course_categories![0].name_i18n),
    'drama_episodes, d1e1: "title_i18n" has no text for en',
  ],
  [
    'a choice without English, deep in a runtime',
    (t) =>
      (t.dramas![0].runtime.segments[1].decisions[0].choices[0].label = t.course_categories![0].name_i18n),
    'dramas, d1: "runtime.segments.1.decisions.0.choices.0.label" has no text for en',
  ],
  [
    "a line's recording that is lost",
    (t) => t.dramas![0].runtime.segments[0].captions.push({ audioUrl: 'audio-files/gone.mp3' }),
    'dramas, d1: the file media/audio-files/gone.mp3 is missing',
  ],
  [
    'a word of a clip without its meaning',
    (t) => delete t.video_subtitles![0].subtitles_data[0].wordTimings[1].meaning.de,
    'video_subtitles, clip1: "주세요" has no meaning in de',
  ],
])('refuses %s', (_, spoil, fault) => {
  const tables = structuredClone(content) as Loose
  spoil(tables)
  expect(faultsOf(tables)).toContainEqual(expect.stringContaining(fault))
})

test('every file that a row names is looked for', () => {
  const empty = mkdtempSync(path.join(tmpdir(), 'backend-empty-'))
  const missing = faultsOf(content, empty).filter((fault) => fault.includes('is missing'))
  rmSync(empty, { recursive: true })
  expect(missing).toEqual(
    expect.arrayContaining([
      'video_simulations, v1: the file media/video-simulations/v1/main.mp4 is missing',
      'video_simulations, v1: the file media/video-simulations/v1/011.mp3 is missing',
      'dramas, d1: the file media/streams/rain-2.m3u8 is missing',
      'call_scripts, script-1: the file media/call-assets/scripts/1.json is missing',
    ]),
  )
})

test("the app's own content keeps every rule", async () => {
  expect(findFaults(await readContent())).toEqual([])
})
