/** The calls in `talk/calls.txt`: for each caller a script, its row and its recordings. `npm run calls` */
import { figure } from './draw/figure.mjs'
import { png, webp } from './draw/render.mjs'
import { keepRecording, removeOtherRecordings } from './sound/recordings.mjs'
import { inTurns } from './sound/speak.mjs'
import { CONTENT, MEDIA, remove, SEED, write } from './story/files.mjs'
import { MODEL_VOICE } from './story/voice.mjs'
import { character, line, list, readLines } from './talk/read.mjs'
import { ROSTER } from './texts/people.mjs'

const BUCKET = 'call-assets'
const PREFIX = 'zuvo-call-demo'
const FOLDER = `${BUCKET}/${PREFIX}/`
const BASE = MEDIA + FOLDER
/** Speaks the calls that belong to no character. */
const TUTOR = 'rovizura'

const calls = []
const set = (name, read) => (value) => {
  calls.at(-1)[name] = read(value)
}
readLines('calls.txt', {
  call: (key) => {
    if (calls.some((call) => call.key === key)) throw new Error(`there is a call ${key} already`)
    calls.push({ key, turns: [] })
  },
  'title:': set('title', String),
  'callers:': set('callers', list),
  '-': (value) => calls.at(-1).turns.push({ said: line(value), own: {} }),
  // A caller's own words, in place of those above.
  ...Object.fromEntries(
    ROSTER.map(({ key }) => [
      `${key}:`,
      (value) => {
        const { callers, turns } = calls.at(-1)
        if (!callers.includes(key)) throw new Error(`${key} doesn't make this call`)
        turns.at(-1).own[key] = line(value)
      },
    ]),
  ),
  '>': (value) => {
    const { turns } = calls.at(-1)
    if (!turns.at(-1).choices) turns.push({ choices: [] })
    if (turns.at(-1).choices.push(line(value)) > 2) throw new Error('a call offers two answers, no more')
  },
})

const two = (number) => String(number).padStart(2, '0')
const json = (value) => `${JSON.stringify(value, null, 2)}\n`
/** A line as a script has it, with the length of its recording in seconds. */
const stored = ({ ko, roman, meaning: { ja, 'zh-TW': cn, ...others } }, durationMs) => ({
  level: 'A1',
  ko,
  ro: roman,
  ...others,
  jp: ja,
  cn,
  audio_dur: Math.ceil(durationMs / 100) / 10,
})

async function script(id, { title, turns }, caller) {
  const { koreanName, romanName } = character(caller ?? TUTOR)
  const counts = { ai: 0, user: 0 }
  const all = []
  for (const [index, { said: general, own, choices }] of turns.entries()) {
    const said = own?.[caller] ?? general
    const speaker = said ? 'ai' : 'user'
    const name = `${FOLDER}audio/${id}/${speaker}-${two(++counts[speaker])}`
    const turn = { turn_index: index + 1, speaker }
    if (said) {
      const durationMs = await keepRecording(`${name}.mp3`, said, caller ?? TUTOR)
      all.push({ ...turn, ...stored(said, durationMs) })
      continue
    }
    const answers = []
    for (const [place, choice] of choices.entries())
      answers.push(stored(choice, await keepRecording(`${name}-a1-${'ab'[place]}.mp3`, choice, MODEL_VOICE)))
    all.push({ ...turn, choices: answers })
  }
  const tutor = caller ? { name: romanName } : { name: koreanName, avatar: 'assets/tutor.webp' }
  return json({ id, title, tutor, turns: all })
}

remove(`${BASE}scripts`)
write(`${BASE}tutor.webp`, await webp(await png(figure(TUTOR), 1000, 1000, 320)))

const idOf = ({ key }, caller) => (caller ? `${key}-${caller.replace('_', '-')}` : key)

const DATA = `${CONTENT}../src/calls/data/`
const [builtIn, ...others] = calls
write(`${DATA}fallbackCallScript.json`, await script(builtIn.key, builtIn))

// Whoever rings is heard, also when their own script can't be fetched.
const voices = {}
for (const caller of new Set(others.flatMap(({ callers }) => callers))) {
  if (caller === 'anybody') continue
  const { id, tutor, turns } = JSON.parse(await script(idOf(builtIn, caller), builtIn, caller))
  voices[caller] = { id, tutor, durations: turns.map(({ audio_dur }) => audio_dur ?? 0) }
}
write(`${DATA}fallbackVoices.json`, json(voices))

const scripts = others.flatMap((call, index) =>
  call.callers.map((name) => {
    const caller = name === 'anybody' ? undefined : name
    const id = idOf(call, caller)
    // A character's own calls come before the general ones.
    return { id, call, caller, order: index + (caller ? 1 : 101) }
  }),
)
await inTurns(
  scripts.map(
    ({ id, call, caller }) =>
      async () =>
        write(`${BASE}scripts/${id}.json`, await script(id, call, caller)),
  ),
)
removeOtherRecordings(FOLDER)
write(
  `${SEED}call_scripts.json`,
  json(
    scripts.map(({ id, call, caller, order }) => ({
      id,
      character_id: caller ? character(caller).id : null,
      script_key: call.key,
      dataset_name: id,
      storage_bucket: BUCKET,
      storage_path: `${PREFIX}/scripts/${id}.json`,
      title: call.title,
      script_order: order,
    })),
  ),
)
