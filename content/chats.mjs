/** The chats in `talk/*.chat`: their rows, and a recording of every line. `npm run chats` */
import { readdirSync } from 'node:fs'
import { AI_MESSAGE_META } from '../src/lessons/data/aiMessageMeta.ts'
import { firstHeardIn } from '../supabase/functions/_shared/answer.ts'
import { speechName } from '../supabase/functions/_shared/speechName.ts'
import { keepRecording } from './sound/recordings.mjs'
import { inTurns } from './sound/speak.mjs'
import { CONTENT, MEDIA, remove, SEED, writeRows } from './story/files.mjs'
import { columns, DAY_WORDS } from './story/texts.mjs'
import { MODEL_VOICE } from './story/voice.mjs'
import { character, line, list, readLines, translated } from './talk/read.mjs'

function readChat(file) {
  const chat = { id: file.replace('.chat', ''), scenes: [] }
  const field = (name, read) => (value) => {
    chat[name] = read(value)
  }
  let scene
  let messages
  readLines(file, {
    'title:': field('title', translated),
    'preview:': field('preview', translated),
    'persona:': field('persona', String),
    'comfort:': field('comfort', line),
    'sigh:': field('sigh', line),
    'despair:': field('despair', line),
    'character:': field('character', character),
    'opens:': field('opens', String),
    'calls:': field('hasCalls', (value) => value === 'yes'),
    'order:': field('order', Number),
    scene: (id) => {
      if (chat.scenes.some((other) => other.id === id)) throw new Error(`there is a scene ${id} already`)
      scene = { id, opening: [], replies: [], others: [] }
      messages = scene.opening
      chat.scenes.push(scene)
    },
    'card:': (value) => {
      const [, type, chips] = /^(\S+) *(.*)$/.exec(value)
      if (!['choices', 'cloze', 'permission', 'reminder'].includes(type))
        throw new Error(`"${type}" is no card`)
      scene.card = { type, chips: list(chips) }
    },
    'about:': (value) => {
      if (!['others', 'roles'].includes(value)) throw new Error(`"${value}" is nothing to be about`)
      scene.isAboutOthers = true
      scene.hasRoles = value === 'roles' || undefined
    },
    '-': (value) => messages.push(line(value)),
    '>': (value) => {
      const [text, next] = value.split(' -> ')
      messages = []
      scene.replies.push({ said: line(text), keywords: [], messages, next })
    },
    'on:': (value) => {
      const [words, next] = value.split(' -> ')
      const keywords = list(words)
      const suggested = scene.replies.at(-1)
      if (suggested?.keywords.length === 0) suggested.keywords = keywords
      else {
        // No suggestion stands above it: it answers something else that learners write.
        messages = []
        scene.replies.push({ keywords, messages, next })
      }
    },
    else: () => {
      messages = scene.others
    },
    '->': (next) => {
      scene.next = next
    },
  })
  for (const name of ['title', 'preview', 'persona', 'despair', 'character', 'order'])
    if (!chat[name]) throw new Error(`talk/${file} needs "${name}:"`)
  return chat
}

function interactionOf({ id, card: { type, chips }, replies }) {
  if (type !== 'cloze') return { type }
  const [answer] = chips
  const [before, after] = replies.find(({ said }) => said).said.ko.split(answer)
  if (after === undefined) throw new Error(`The reply of the scene ${id} has no ${answer} to leave out`)
  const chip = (ko) => {
    if (!DAY_WORDS.has(ko)) throw new Error(`The chip ${ko} is no word of the thirty days`)
    return { ko, meaning: DAY_WORDS.get(ko).meaning }
  }
  return { type, before, after, answer, chips: chips.toSorted().map(chip) }
}

const stored = ({ ko, roman, meaning }) => ({ text: ko, romanization: roman, translation: meaning })

function storedScene(scene, index, scenes) {
  const suggested = scene.replies.filter(({ said }) => said)
  for (const reply of suggested) {
    if (firstHeardIn(scene, reply.said.ko) !== reply)
      throw new Error(`"${reply.said.ko}" is not told from the other replies by its "on:"`)
  }
  if (scene.others.length !== Math.min(1, scene.replies.length))
    throw new Error(`The scene ${scene.id} needs one line under "else", for whatever else the learner writes`)
  // That line also answers who has just refused one of the choices.
  const choices = scene.card ? suggested.flatMap(({ keywords }) => keywords) : []
  const named = choices.find((word) => scene.others.some(({ ko }) => ko.includes(word)))
  if (named) throw new Error(`In the scene ${scene.id}, the line under "else" proposes one choice: ${named}`)
  return {
    sceneId: scene.id,
    openingMessages: scene.opening.map(stored),
    replies: scene.replies.map(({ keywords, messages, next }) => ({
      keywords,
      messages: messages.map(stored),
      nextSceneId: next,
    })),
    fallbackMessages: scene.others.map(stored),
    suggestions: suggested.map(({ said }) => stored(said)),
    interaction: scene.card && interactionOf(scene),
    isAboutOthers: scene.isAboutOthers,
    hasRoles: scene.hasRoles,
    turnsToNext: 1,
    nextSceneId: scene.next ?? scenes[index + 1]?.id ?? null,
  }
}

const chats = readdirSync(`${CONTENT}talk`)
  .filter((file) => file.endsWith('.chat'))
  .map(readChat)

// A recording is found by its text alone, so no two characters may write the same.
const recordings = new Map()
for (const text of AI_MESSAGE_META.keys()) recordings.set(await speechName(text), { voice: 'rovizura' })
for (const { scenes, comfort, sigh, despair, character } of chats) {
  const lines = scenes.flatMap(({ opening, replies, others }) => [
    ...opening,
    ...replies.flatMap(({ messages }) => messages),
    ...others,
  ])
  for (const text of [...lines, comfort, sigh, despair].filter(Boolean)) {
    const name = await speechName(text.ko)
    const other = recordings.get(name)?.voice ?? character.key
    if (other !== character.key) throw new Error(`"${text.ko}" is a line of ${other} already`)
    recordings.set(name, { text, voice: character.key })
  }
}
for (const { said } of chats.flatMap(({ scenes }) => scenes.flatMap(({ replies }) => replies))) {
  if (!said) continue
  const name = await speechName(said.ko)
  if (!recordings.has(name)) recordings.set(name, { text: said, voice: MODEL_VOICE })
}

for (const table of ['scene_chat_bundles', 'scene_chat_entrypoint_cards']) remove(SEED + table)
for (const {
  id,
  title,
  preview,
  persona,
  comfort,
  sigh,
  despair,
  character,
  opens,
  hasCalls,
  order,
  scenes,
} of chats) {
  const document = {
    persona,
    comfort: comfort && stored(comfort),
    sigh: sigh && stored(sigh),
    despair: stored(despair),
    scenes: scenes.map(storedScene),
  }
  writeRows('scene_chat_bundles', id, { id, slug: id, title: title.en, document })
  writeRows('scene_chat_entrypoint_cards', id, {
    id,
    character_id: character.id,
    bundle_id: id,
    initial_scene_id: scenes[0].id,
    availability_type: opens ? 'episode_completed' : 'always_available',
    drama_episode_id: opens ?? null,
    ...columns('title', title),
    ...columns('preview_text', preview),
    section: opens ? 'stories' : 'characters',
    call_practice_session_id: hasCalls ? `${id}-call` : null,
    display_order: order,
  })
}

const folder = 'audio-files/speech/'
for (const file of readdirSync(MEDIA + folder))
  if (!recordings.has(file.replace('.mp3', ''))) remove(MEDIA + folder + file)
await inTurns(
  [...recordings]
    .filter(([, { text }]) => text)
    .map(
      ([name, { text, voice }]) =>
        () =>
          keepRecording(`${folder}${name}.mp3`, text, voice),
    ),
)
