/** Reads a story's file; docs/add-a-story.md describes it. Whatever is unknown stops the reading. */
import { GESTURES, LOOKS, MOODS, thing } from '../draw/acting.mjs'
import { PLACES } from '../draw/places.mjs'
import { VOICES } from '../sound/voices.mjs'
import { ROSTER } from '../texts/people.mjs'
import {
  asShown,
  DAY_SENTENCES,
  DAY_WORDS,
  inAllLanguages,
  inEach,
  korean,
  sentenceKey,
  table,
} from './texts.mjs'

export const CATEGORIES = table('categories', 2)

const cells = (value) => value.split('|').map((cell) => cell.trim())
function among(known, value, what) {
  if (!known.includes(value)) throw new Error(`"${value}" is no ${what}; there are: ${known.join(' ')}`)
  return value
}
const picture = (name) => thing(name, 0, 0, 1) && name

function pose(words) {
  const found = {}
  for (const word of words) {
    if (word.startsWith('hold:')) Object.assign(found, { gesture: 'hold', held: picture(word.slice(5)) })
    else if (Object.hasOwn(MOODS, word)) found.mood = word
    else found.gesture = among([...Object.keys(MOODS), ...Object.keys(GESTURES)], word, 'mood or gesture')
  }
  return found
}

const word = (value) => value
const translated = (value) => inAllLanguages(cells(value))
const titled = (value) => ({ ko: asShown(cells(value)[0]), ...inAllLanguages(cells(value).slice(1)) })
const list = (value) => value.split(/, */)
const oneOf = (known) => (value) => among(known.split(' '), value, 'choice here')
const yes = (value) => among(['yes', 'no'], value, 'choice here') === 'yes'
const matching = (pattern, what) => (value) => {
  if (!pattern.test(value)) throw new Error(`"${value}" is no ${what}`)
  return value
}
const number = (value) => Number(matching(/^\d+$/, 'number')(value))
const speakerOf = (value) =>
  among(
    Object.keys(LOOKS).filter((who) => VOICES[who]),
    value,
    'speaker',
  )
const placeOf = (value) => among(Object.keys(PLACES), value, 'place')
function poster(value) {
  const [place, who, ...words] = value.split(/ +/)
  return { view: { place: placeOf(place), cast: [speakerOf(who)] }, who, ...pose(words) }
}

const COURSE = {
  title: translated,
  description: translated,
  goal: translated,
  role: translated,
  learner: translated,
  character: oneOf(ROSTER.map(({ key }) => key).join(' ')),
  category: oneOf(CATEGORIES.flatMap(([id]) => (id.includes('/') ? id : [])).join(' ')),
  difficulty: (value) => value.split(' ').map(oneOf('absolute_beginner beginner')),
  style: oneOf('polite casual'),
  order: number,
  emoji: word,
  new: yes,
  shared: yes,
}
const FIELDS = {
  course: COURSE,
  simulation: COURSE,
  scene: {
    title: translated,
    intro: translated,
    outro: translated,
    words: list,
    clips: (value) => value.split(/ +/).map(number),
  },
  drama: {
    title: titled,
    description: translated,
    category: oneOf('basic-korean voca romance daily-life culture'),
    level: number,
    order: number,
    films: oneOf('episode segment'),
    policy: oneOf('public signed'),
    poster,
    soon: yes,
  },
  episode: {
    title: titled,
    description: translated,
    words: list,
    soon: yes,
    plays: (value) => value.split(' '),
    next: word,
  },
  clip: {
    title: word,
    topic: oneOf('kdrama daily_life topik travel'),
    date: matching(/^\d{4}-\d\d-\d\d$/, 'date'),
    lesson: word,
  },
}
const OPTIONAL = ['new', 'shared', 'soon', 'lesson', 'clips', 'plays', 'next']
const OF_FILMS = ['films', 'policy', 'words']
const PART = { course: 'scene', simulation: 'scene', drama: 'episode' }
const BRANCHING = Object.keys(PART)

function needFields({ kind, id, fields }) {
  const missing = Object.keys(FIELDS[kind]).filter(
    (name) => !(name in fields || OPTIONAL.includes(name) || (fields.soon && OF_FILMS.includes(name))),
  )
  if (missing.length > 0) throw new Error(`${kind} ${id} lacks ${missing.join(', ')}`)
}

/**
 * A story is its fields and its parts (scenes or episodes; a clip is its own only part). A part is a list of
 * steps: `line`, `you`, `replies`, `label`, `goto` and `end`. Steps that are filmed carry their `view`.
 */
export function readStory(file, name) {
  const names = new Map(
    ROSTER.map((one) => [one.key, { ko: one.koreanName, ...inEach(() => one.romanName) }]),
  )
  /** Who is called something else from here on, down the file. */
  const renamed = new Map()
  const known = new Map()
  let story
  let part
  let view = { cast: [] }
  /** What holds for the next line only. */
  let once = {}
  /** What somebody holds until they speak again. */
  let hands = {}
  let lastText

  function text(value) {
    const isTaught = value.startsWith('* ')
    const [written, ...translations] = cells(value.slice(isTaught ? 2 : 0))
    const said = korean(written)
    const key = sentenceKey(said.ko)
    const meaning =
      translations.length > 0
        ? inAllLanguages(translations)
        : (known.get(key) ?? (DAY_SENTENCES.get(key) ?? DAY_WORDS.get(key))?.meaning)
    if (!meaning) throw new Error(`"${said.ko}" needs its translations`)
    known.set(key, meaning)
    lastText = { ...said, meaning, isTaught }
    return lastText
  }
  function steps() {
    if (!part) throw new Error(`this belongs into a ${PART[story.kind]}`)
    return part.steps
  }
  function seen() {
    if (!view.place) throw new Error('needs a place before it')
    return view
  }

  function line(who, words, value) {
    if (!names.has(speakerOf(who))) throw new Error(`"${who}" needs a name`)
    if (!seen().cast.includes(who)) view = { place: view.place, cast: [who] }
    const { show, caption } = once
    once = {}
    const acting = pose(words?.split(/ +/) ?? [])
    // What one takes, the other has given.
    const others = Object.entries(hands).filter(([one, held]) => one !== who && held !== acting.held)
    hands = Object.fromEntries(others)
    steps().push({
      type: 'line',
      who,
      called: renamed.get(who),
      ...acting,
      text: text(value),
      view: { ...view, show, hands },
      caption,
    })
    if (acting.held) hands = { ...hands, [who]: acting.held }
  }

  function field(key, value) {
    const owner = part ?? story
    if (Object.hasOwn(FIELDS[owner.kind], key)) owner.fields[key] = FIELDS[owner.kind][key](value)
    else if (Object.hasOwn(LOOKS, key)) line(key, undefined, value)
    else throw new Error(`"${key}" is neither a speaker nor a field of a ${owner.kind}`)
  }

  function reply(value, to) {
    if (steps().at(-1)?.type !== 'replies') steps().push({ type: 'replies', replies: [], view: seen() })
    steps()
      .at(-1)
      .replies.push({ text: text(value), to })
  }

  function beginPart(kind, id) {
    if (PART[story.kind] !== kind) throw new Error(`a ${story.kind} has no ${kind}`)
    if (story.parts.some((other) => other.id === id)) throw new Error(`there is a ${kind} ${id} already`)
    part = { kind, id, fields: {}, steps: [] }
    story.parts.push(part)
  }

  function roman(value) {
    if (value.split(' ').length !== lastText?.ko.split(' ').length)
      throw new Error('needs as many words as the line above')
    lastText.roman = value
  }

  function nameSpeaker(who, value) {
    const isRenamed = part && names.has(who)
    ;(isRenamed ? renamed : names).set(speakerOf(who), titled(value))
  }

  function shot(value) {
    const cast = value.split(/ +/).filter((one) => one !== 'close')
    const isClose = value.endsWith(' close')
    if (cast.length > (isClose ? 1 : 2)) throw new Error('shows two people, or one close')
    view = { place: seen().place, cast: cast.map(speakerOf), isClose }
  }

  const add = (step) => steps().push(step)
  const ownWord = (ko, image, value) => ({ ...korean(ko), image: picture(image), meaning: translated(value) })
  function moveTo(place) {
    view = { place: placeOf(place), cast: [] }
    hands = {}
  }
  /** Several ways may lead here, and on each something else was held. */
  function mark(label) {
    add({ type: 'label', label })
    hands = {}
  }

  /** What a row may look like, what it does, and the kinds of story that may hold it, if not all. */
  const forms = [
    [/^(scene|episode) ([a-z\d-]+)$/, beginPart],
    [/^word ([가-힣 ]+) \[(.+)\] \| (.+)$/, (...found) => story.words.push(ownWord(...found))],
    [/^name (\w+): (.+)$/, nameSpeaker],
    [/^place (.+)$/, moveTo],
    [/^shot (.+)$/, shot],
    [/^show (.+)$/, (image) => Object.assign(once, { show: picture(image) })],
    [/^# ([a-z\d-]+)$/, mark, BRANCHING],
    [/^-> ([a-z\d-]+)$/, (to) => add({ type: 'goto', to }), BRANCHING],
    [/^> (.+?)(?: -> ([a-z\d-]+))?$/, reply, BRANCHING],
    [/^end(?: ([a-z\d-]+))?$/, (next) => add({ type: 'end', next }), ['drama']],
    [/^you: (.+)$/, (value) => add({ type: 'you', text: text(value), view: seen() }), ['drama']],
    [/^caption: (.+)$/, (value) => Object.assign(once, { caption: titled(value) }), ['drama']],
    [/^roman: (.+)$/, roman],
    [/^(\w+) \((.+?)\): (.+)$/, line],
    [/^(\w+): (.+)$/, field],
  ]

  function read(row) {
    if (story) {
      const [pattern, act, kinds = [story.kind]] = forms.find(([form]) => form.test(row)) ?? []
      if (!pattern || !kinds.includes(story.kind))
        throw new Error(`"${row.slice(0, 40)}" is nothing that a ${story.kind} may hold`)
      return act(...pattern.exec(row).slice(1))
    }
    const [, kind, id] = /^(course|simulation|drama|clip) (.+)$/.exec(row) ?? []
    if (id !== name) throw new Error(`must begin with course, simulation, drama or clip, and "${name}"`)
    story = { kind, id, fields: {}, names, words: [], parts: [] }
    if (kind !== 'clip') return
    part = { kind, id, fields: story.fields, steps: [] }
    story.parts.push(part)
  }

  for (const [index, row] of file.split('\n').entries()) {
    try {
      if (row.trim() !== '' && !row.startsWith('//')) read(row.trim())
    } catch (error) {
      throw new Error(`line ${index + 1}: ${error.message}`)
    }
  }
  if (!story) throw new Error('is empty')
  for (const owner of [story, ...story.parts]) needFields(owner)
  return story
}

/** Everything Korean of a part that somebody says. */
export const textsOf = ({ steps }) =>
  steps.flatMap((step) => step.text ?? step.replies?.map((reply) => reply.text) ?? [])
