/**
 * The home path, from `stories/path.tsv`: a row for each episode, which its flash cards and a word set follow. What
 * a set needs and neither the thirty days nor a story brings, the path brings itself.
 */
import { existsSync } from 'node:fs'
import { find, titles } from '../texts/translations.mjs'
import { keyOf } from './cards.mjs'
import { hash, MEDIA, readRows, SEED } from './files.mjs'
import { lookUp, wordsIn } from './glossary.mjs'
import { korean, table } from './texts.mjs'

const PATH = 'real-korean-basics'
const TONES = ['coral', 'teal', 'gold', 'pink', 'purple']
const LEVELS = ['absolute_beginner', 'beginner', 'elementary', 'intermediate']

const EPISODES = table('path', 5).map(([level, unit, episode, words, sentence, meaning], index) => ({
  level: Number(level),
  unit,
  episode,
  drama: episode.replace(/-\d+$/, ''),
  words: words.split(' '),
  sentence,
  meaning,
  order: index * 3 + 1,
}))

/** The episode with the one that opens it, if it has been filmed and published: so the story tool's rows say. */
function findFilmed(one) {
  const file = `drama_episodes/${one.drama}.json`
  const rows = existsSync(SEED + file) ? readRows(file) : []
  const place = rows.findIndex(({ id }) => id === one.episode)
  return rows[place]?.availability_status === 'published' ? { ...one, opener: rows[place - 1]?.id } : []
}

const NUMBERS = new Map(readRows('home_learning_path_nodes.json').map((node) => [node.id, node.set_number]))
/** Learners' progress hangs on the number of a word set, so it keeps its own when others are put before it. */
const numberOf = (id) => NUMBERS.get(id) ?? Number.parseInt(hash(id).slice(0, 7), 16)

/** The path stores what no story brings, and also the card of a story that is still to be made. */
const isLacking = ({ isOwn, story, key }) => isOwn || (story && !existsSync(`${SEED}word_media/${key}.json`))

/** An episode opens after the one before it in its drama. Whoever begins at its level must have met that one. */
export function needOpenSteps(episodes) {
  for (const [index, { episode, opener, level }] of episodes.entries()) {
    const isOpen = (other) => other.episode === opener && other.level === level
    if (opener && !episodes.slice(0, index).some(isOpen))
      throw new Error(`stories/path.tsv: ${opener} must come before ${episode}, on its level`)
  }
}

/** Where a level begins. While it has no film, its learners begin with the next level that has one, or the last. */
export const firstOf = (episodes, level) =>
  episodes.find((one) => one.level >= level) ?? episodes.find((one) => one.level === episodes.at(-1).level)

/** A set shows its three words, then its sentence, which shows the noun in it. One that is taught elsewhere is that card. */
function cardsOf({ episode, words: written, sentence, meaning }, words, sentences) {
  const [, said, shown] = /^(.+?)(?:\[(.+)\])?$/.exec(sentence)
  const own = (card) => ({ ...card, key: keyOf(card), isOwn: true })
  const cards = written.map((word) => {
    const [, ko, image] = /^(.+?)(?:\[(.+)\])?$/.exec(word)
    const found = lookUp(ko, words)
    if (words.has(ko)) return words.get(ko)
    if (!image) throw new Error(`stories/path.tsv, ${episode}: ${ko} needs a picture, as in ${ko}[sparkles]`)
    if (found?.stem !== ko) throw new Error(`stories/glossary.tsv lacks ${ko}`)
    return own({ ...korean(ko), image, meaning: found.meaning })
  })
  const known = new Map([...words, ...cards.map((card) => [card.ko, card])])
  const noun = wordsIn(said, known).find(({ card }) => card)?.card ?? cards[0]
  const picture = { type: 'sentence', ...(shown ? { image: shown } : { shows: noun.key, noun }) }
  const taught = sentences.get(said) ?? sentences.get(`${said}?`)
  if (Boolean(taught) === Boolean(meaning)) {
    const fault = taught ? 'is translated already' : 'needs its translations'
    throw new Error(`stories/path.tsv, ${episode}: "${said}" ${fault}`)
  }
  if (taught) return [...cards, { ...taught, ...picture, isOwn: false }]
  return [...cards, own({ ...korean(meaning.en.endsWith('?') ? `${said}?` : said), meaning, ...picture })]
}

/**
 * The rows of the path by table, the `cards` that it brings itself, and the taught ones that get their `pictures` from
 * it. Episodes without a film are `missing`.
 */
export function planPath(words, sentences) {
  const episodes = EPISODES.flatMap(findFilmed)
  needOpenSteps(episodes)
  const units = [...new Set(EPISODES.map(({ unit }) => unit))]
  const unitId = (unit) => `${PATH}-unit-${String(units.indexOf(unit) + 1).padStart(2, '0')}`
  const toneOf = (unit) => TONES[units.indexOf(unit) % TONES.length]
  const sets = episodes.map((one) => ({
    id: `${PATH}-voca-${one.episode}`,
    cards: cardsOf(one, words, sentences),
  }))
  const node = ({ unit, order, drama, episode }, kind, after) => ({
    id: `${PATH}-${kind}-${episode}`,
    path_id: PATH,
    unit_id: unitId(unit),
    kind,
    sort_order: order + after,
    tone: toneOf(unit),
    story_drama_id: kind === 'voca' ? null : drama,
    story_episode_id: kind === 'voca' ? null : episode,
    set_number: kind === 'voca' ? numberOf(`${PATH}-voca-${episode}`) : null,
    is_published: true,
  })
  const needed = sets.flatMap(({ cards }) =>
    cards.flatMap((card) => (card.noun ? [card.noun, card] : [card])),
  )
  return {
    missing: EPISODES.map(({ episode }) => episode).filter(
      (id) => !episodes.some(({ episode }) => episode === id),
    ),
    pictures: needed.filter((card) => card.type === 'sentence' && !isLacking(card)),
    cards: [...new Map(needed.map((card) => [card.key, { type: 'word', ...card }])).values()].filter(
      isLacking,
    ),
    rows: {
      home_learning_paths: [{ id: PATH, path_key: PATH, status: 'published' }],
      home_learning_path_units: units.map((title, index) => ({
        id: unitId(title),
        path_id: PATH,
        sort_order: index + 1,
        title,
        title_i18n: find(titles, title),
        tone: toneOf(title),
      })),
      home_learning_path_nodes: episodes.flatMap((one) =>
        ['story', 'flash_card', 'voca'].map((kind, after) => node(one, kind, after)),
      ),
      home_learning_path_voca_items: sets.flatMap(({ id, cards }) =>
        cards.map(({ key }, index) => ({ node_id: id, word_media_key: key, sort_order: index + 1 })),
      ),
      home_learning_path_level_windows: LEVELS.map((korean_level, index) => ({
        path_id: PATH,
        korean_level,
        start_unit_order: units.indexOf(firstOf(episodes, index + 1).unit) + 1,
        end_unit_order: null,
        start_sort_order: null,
        end_sort_order: null,
      })),
    },
  }
}

/** Every card of a set needs its picture and its recording, or its step can't be played. */
export function needMedia({ rows }) {
  for (const { node_id, word_media_key: key } of rows.home_learning_path_voca_items) {
    const lacking = ['image.png', 'audio.mp3'].find((file) =>
      ['words', 'sentences'].every((kind) => !existsSync(`${MEDIA}word-media/${kind}/${key}/${file}`)),
    )
    if (lacking) throw new Error(`${node_id}: ${key} has no ${lacking}`)
  }
}
