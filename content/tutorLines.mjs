/** The lines that the tutor writes in dialogue cards, in his voice. `npm run lines` */
import { createHash } from 'node:crypto'
import { fileURLToPath } from 'node:url'
import { AI_MESSAGE_META } from '../src/lessons/data/aiMessageMeta.ts'
import { inTurns, speak } from './sound/speak.mjs'
import { MORNING } from './sound/voices.mjs'

const folder = fileURLToPath(new URL('../supabase/seed/media/audio-files/speech/', import.meta.url))
const nameOf = (text) => createHash('sha256').update(text).digest('hex').slice(0, 16)
// The app itself brings the morning lines along.
const lines = [...AI_MESSAGE_META.keys()].filter((line) => !Object.values(MORNING).includes(line))
await inTurns(lines.map((line) => () => speak(line, 'rovizura', `${folder}${nameOf(line)}.mp3`)))
