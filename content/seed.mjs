/** Writes the content rows: the cast, the words, and the home path through them. `npm run seed` */
import { existsSync, writeFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { LIBRARY_VOCA_LESSONS } from '../src/vocabulary/data/libraryVocaLessons.ts'
import { CAST } from './draw/cast.mjs'
import { ROSTER } from './texts/people.mjs'
import { find, meanings, titles } from './texts/translations.mjs'

const seed = fileURLToPath(new URL('../supabase/seed/', import.meta.url))
const write = (table, rows) => writeFileSync(`${seed}${table}.json`, `${JSON.stringify(rows, null, 2)}\n`)

// The day lessons come with the app, and so do their translations.
for (const { topic } of LIBRARY_VOCA_LESSONS) find(titles, topic)
writeFileSync(
  new URL('../src/vocabulary/data/translations.json', import.meta.url),
  `${JSON.stringify({ ...titles, ...meanings }, null, 2)}\n`,
)

write(
  'characters',
  ROSTER.map(({ key, koreanName, romanName, age, days, quote, tags, about }, index) => {
    const { en, ...others } = about
    return {
      id: `character-${key.replace('_', '-')}`,
      key,
      korean_name: koreanName,
      roman_name: romanName,
      age,
      description: en,
      quote,
      onboarding_description: en,
      onboarding_description_i18n: others,
      tags,
      // The two whom onboarding offers look the same before and after the roster has arrived.
      thumbnail_background_color: index < 2 ? '#FFF0F3' : CAST[key].ground,
      unlock_policy: days ? { type: 'streak', days } : { type: 'none' },
      unlock_streak_days: days || null,
      display_order: index + 1,
      is_active: true,
      is_onboarding_visible: true,
    }
  }),
)

const media = (type, { storageKey, wordKor, korean = wordKor, roman, meaningEn }) => {
  const has = (file) => existsSync(`${seed}media/word-media/${type}s/${storageKey}/${file}`)
  return {
    storage_key: storageKey,
    word_kor: korean,
    roman,
    meaning_en: meaningEn,
    meaning_i18n: find(meanings, korean),
    media_type: type,
    has_overlay: false,
    has_image: has('image.png'),
    has_audio: has('audio.mp3'),
  }
}
write(
  'word_media',
  LIBRARY_VOCA_LESSONS.flatMap(({ words, patternPrompt }) => [
    ...words.map((word) => media('word', word)),
    media('sentence', patternPrompt),
    ...words.map((word) => media('sentence', word.sentence)),
  ]),
)

const UNITS = [
  'First words',
  'Shopping and likes',
  'Places',
  'Out and about',
  'Today',
  'Weekends',
  'Together',
  'Getting by',
  'Wishes',
  'Plans and parties',
]
const TONES = ['coral', 'teal', 'gold', 'pink', 'purple']
const PATH = 'real-korean-basics'
const two = (number) => String(number).padStart(2, '0')
const days = LIBRARY_VOCA_LESSONS.map(({ words }, index) => {
  const unit = Math.floor(index / 3)
  return {
    words,
    unit,
    tone: TONES[unit % TONES.length],
    order: index + 1,
    id: `${PATH}-voca-${two(index + 1)}`,
  }
})

write('home_learning_paths', [{ id: PATH, path_key: PATH, status: 'published' }])
write(
  'home_learning_path_units',
  UNITS.map((title, index) => ({
    id: `${PATH}-unit-${two(index + 1)}`,
    path_id: PATH,
    sort_order: index + 1,
    title,
    title_i18n: find(titles, title),
    tone: TONES[index % TONES.length],
  })),
)
/** Each episode, followed by its flash cards, stands before a day: after the words that it builds on. */
const EPISODES = [
  { drama: 'seoul-first-night', number: 1, before: 1 },
  { drama: 'seoul-first-night', number: 2, before: 5 },
  { drama: 'seoul-first-night', number: 3, before: 6 },
  { drama: 'yellow-umbrella', number: 1, before: 19 },
  { drama: 'yellow-umbrella', number: 2, before: 23 },
]
const node = ({ unit, tone }, id, kind, order, drama = null, episode = null) => ({
  id,
  path_id: PATH,
  unit_id: `${PATH}-unit-${two(unit + 1)}`,
  kind,
  sort_order: order,
  tone,
  story_drama_id: drama,
  story_episode_id: episode,
  is_published: true,
})
write(
  'home_learning_path_nodes',
  days.flatMap((day) => [
    ...EPISODES.filter(({ before }) => before === day.order).flatMap(({ drama, number }) => {
      const episode = `${drama}-${number}`
      return [
        node(day, `${PATH}-story-${episode}`, 'story', day.order * 10 - 6, drama, episode),
        node(day, `${PATH}-cards-${episode}`, 'flash_card', day.order * 10 - 3, drama, episode),
      ]
    }),
    node(day, day.id, 'voca', day.order * 10),
  ]),
)
write(
  'home_learning_path_voca_items',
  days.flatMap(({ id, words }) =>
    words.map((word, index) => ({ node_id: id, word_media_key: word.storageKey, sort_order: index + 1 })),
  ),
)
write(
  'home_learning_path_level_windows',
  ['absolute_beginner', 'beginner', 'elementary', 'intermediate'].map((level, index) => ({
    path_id: PATH,
    korean_level: level,
    start_unit_order: index * 2 + 1,
    end_unit_order: null,
    start_sort_order: null,
    end_sort_order: null,
  })),
)
write('app_settings', [{ id: 1, google_meet_url: null }])
