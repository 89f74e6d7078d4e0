/** Writes the content rows: the cast, the words, and the home path through them. `npm run seed` */
import { existsSync, readdirSync, writeFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { LIBRARY_VOCA_LESSONS } from '../src/vocabulary/data/libraryVocaLessons.ts'
import { CAST } from './draw/cast.mjs'
import { rowOf, sentencesOf, storeMedia, storePicture, wordsOf } from './story/cards.mjs'
import { CONTENT, MEDIA, readRows, remove, source, writeRows } from './story/files.mjs'
import { needMedia, planPath } from './story/path.mjs'
import { readStory } from './story/read.mjs'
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
const ids = readdirSync(`${CONTENT}stories`).flatMap((file) => /^(.+)\.story$/.exec(file)?.[1] ?? [])
const stories = ids.map((id) => readStory(source(`stories/${id}.story`), id))
const path = planPath(wordsOf(stories), sentencesOf(stories))
for (const card of path.cards) {
  await storeMedia(card.type, card)
  remove(`${seed}word_media/${card.key}.json`)
}
for (const card of path.pictures) {
  await storePicture(card.type, card)
  if (card.story) writeRows('word_media', card.key, rowOf(card.type, card))
}
needMedia(path)
const before = readRows('word_media.json')
const wordRows = [
  ...LIBRARY_VOCA_LESSONS.flatMap(({ words, patternPrompt }) => [
    ...words.map((word) => media('word', word)),
    media('sentence', patternPrompt),
    ...words.map((word) => media('sentence', word.sentence)),
  ]),
  ...path.cards.map((card) => rowOf(card.type, card)),
]
write('word_media', wordRows)
// A card that the path no longer brings takes its picture and its recording along, unless a story has it now.
const kept = new Set(wordRows.map((row) => row.storage_key))
for (const { storage_key: key, media_type: type } of before)
  if (!kept.has(key) && !existsSync(`${seed}word_media/${key}.json`))
    remove(`${MEDIA}word-media/${type}s/${key}`)

for (const [table, rows] of Object.entries(path.rows)) write(table, rows)
if (path.missing.length > 0)
  console.log(`The home path leaves out, for want of a film: ${path.missing.join(' ')}`)
write('app_settings', [{ id: 1, google_meet_url: null }])
