/** The words and sentences of flash cards. Those of the thirty days exist; a story brings its own. */
import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { isDeepStrictEqual } from 'node:util'
import { thing } from '../draw/acting.mjs'
import { png, smallPng } from '../draw/render.mjs'
import { dot, rect } from '../draw/scenes.mjs'
import { hash, MEDIA, readRows, remove, SEED, write, writeRows } from './files.mjs'
import { textsOf } from './read.mjs'
import { DAY_SENTENCES, DAY_WORDS, plain, sentenceKey } from './texts.mjs'
import { store } from './voice.mjs'

const GROUNDS = ['#FFE3E3', '#FFF1C9', '#DDE3FF', '#D8F3E6', '#EBE0FF']

const slug = (text) =>
  text
    .toLowerCase()
    .replace(/[^a-z\d -]/g, '')
    .trim()
    .replace(/ +/g, '-')

const KEYS = new Map(
  [
    ...readRows('word_media.json'),
    ...readdirSync(`${SEED}word_media`).map((file) => readRows(`word_media/${file}`)),
  ].map((row) => [`${row.media_type} ${row.word_kor}`, row.storage_key]),
)
/** Learners' reviews hang on a card's key, so a text that has a row keeps its own when a translation is mended. */
export function keyOf({ type = 'word', ko, roman, meaning }) {
  const name = `${slug(roman)}_${slug(meaning.en)}`
  // Another word may sound alike and have had this meaning before it was mended.
  const isFree = type === 'word' && ![...KEYS.values()].includes(name)
  return KEYS.get(`${type} ${ko}`) ?? (isFree ? name : `${name}_${hash(ko).slice(0, 8)}`)
}

/** All words that cards can show, by their Korean. */
export function wordsOf(stories) {
  const words = new Map(DAY_WORDS)
  for (const story of stories) {
    for (const word of story.words) {
      const other = words.get(word.ko)
      if (other)
        throw new Error(`${story.id}: ${word.ko} is a word of ${other.story ?? 'the thirty days'} already`)
      words.set(word.ko, { ...word, key: keyOf(word), story: story.id })
    }
  }
  return words
}

function sentenceCard(text) {
  const ko = sentenceKey(text.ko)
  if (DAY_WORDS.has(ko)) return { ...DAY_WORDS.get(ko), type: 'word', text }
  const own = { ...text, ko, key: keyOf({ ...text, ko, type: 'sentence' }), isOwn: true }
  return { ...(DAY_SENTENCES.get(ko) ?? own), type: 'sentence', text }
}

/** All sentences that cards can show, by their Korean. One text is one card, or learners would count and review it twice. */
export function sentencesOf(stories) {
  const sentences = new Map(DAY_SENTENCES)
  for (const story of stories) {
    for (const card of ownSentences(story)) {
      const other = sentences.get(card.ko)
      if (other && !isDeepStrictEqual(rowOf('sentence', other), rowOf('sentence', card)))
        throw new Error(`${story.id}: "${card.ko}" is translated otherwise in ${other.story}`)
      sentences.set(card.ko, { ...card, story: story.id })
    }
  }
  return sentences
}

/** The cards of a scene or an episode, each once: its words, then the lines that it teaches. */
export function cardsOf(part, words, least) {
  const all = [
    ...part.fields.words.map((ko) => {
      if (!words.has(ko)) throw new Error(`${part.id}: no story brings the word ${ko}`)
      return { ...words.get(ko), type: 'word' }
    }),
    ...textsOf(part).flatMap((text) => (text.isTaught ? sentenceCard(text) : [])),
  ]
  const cards = all.filter((card, index) => all.findIndex(({ key }) => key === card.key) === index)
  for (const [type, count] of Object.entries(least)) {
    if (cards.filter((card) => card.type === type).length < count)
      throw new Error(`${part.id}: needs at least ${count} ${type === 'word' ? 'words' : 'sentences with *'}`)
  }
  return cards
}

/** A card's key alone decides its voice and its colour. */
const lotOf = (key) => Number.parseInt(hash(key).slice(0, 4), 16)

export async function storeMedia(type, card) {
  const { key, image } = card
  const voice = lotOf(key) % 2 ? 'do_min' : 'min_ji'
  await store(`word-media/${type}s/${key}/audio.mp3`, card, voice, image && { pace: 0.86 })
  await storePicture(type, card)
}

/** One without an `image` may show the picture of another word. */
export async function storePicture(type, { key, image, shows }) {
  const folder = `word-media/${type}s/${key}`
  if (shows) write(`${MEDIA}${folder}/image.png`, readFileSync(`${MEDIA}word-media/words/${shows}/image.png`))
  if (image) {
    const ground =
      rect(0, 0, 1000, 1000, GROUNDS[lotOf(key) % GROUNDS.length]) +
      dot(500, 500, 420, '#fff', 'opacity=".5"')
    const drawing = await png(ground + thing(image, 500, 500, 600), 1000, 1000, 640)
    write(`${MEDIA}${folder}/image.png`, await smallPng(drawing))
  }
}

export function rowOf(type, { key, ko, roman, meaning }) {
  const { en, ...others } = meaning
  return {
    storage_key: key,
    word_kor: ko,
    roman: plain(roman),
    meaning_en: en,
    meaning_i18n: others,
    media_type: type,
    has_overlay: false,
    has_image: existsSync(`${MEDIA}word-media/${type}s/${key}/image.png`),
    has_audio: true,
  }
}

/** Stories may share a card, so each has a file of its own. */
async function storeCard(type, card) {
  await storeMedia(type, card)
  writeRows('word_media', card.key, rowOf(type, card))
}

const ownSentences = (story) =>
  story.parts
    .flatMap(textsOf)
    .flatMap((text) => (text.isTaught ? sentenceCard(text) : []))
    .filter((card) => card.isOwn)

export async function storeCards(story, words) {
  for (const { ko } of story.words) await storeCard('word', words.get(ko))
  for (const card of ownSentences(story)) await storeCard('sentence', card)
}

/**
 * The cards that the rows of all stories and of the home path name. A story whose source has changed has its old ones
 * until it is made, and what only the path still shows keeps its key.
 */
const storedKeys = () =>
  [
    'home_learning_path_voca_items.json',
    ...['course_item_vocabulary', 'drama_episode_learning_items'].flatMap((table) =>
      readdirSync(SEED + table).map((file) => `${table}/${file}`),
    ),
  ].flatMap((file) => readRows(file).map((row) => row.word_media_key))

/** Cards that no story has any more disappear. */
export function removeOtherCards(stories, words) {
  const own = [...words.values(), ...stories.flatMap(ownSentences)].map(({ key }) => key)
  const kept = new Set([...own, ...storedKeys()])
  if (!existsSync(`${SEED}word_media`)) return
  for (const file of readdirSync(`${SEED}word_media`)) {
    const key = file.replace(/\.json$/, '')
    if (kept.has(key)) continue
    remove(`${SEED}word_media/${file}`)
    for (const kind of ['words', 'sentences']) remove(`${MEDIA}word-media/${kind}/${key}`)
  }
}
