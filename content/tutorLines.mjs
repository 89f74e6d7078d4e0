/** The lines that the tutor writes in dialogue cards, in his voice. `npm run lines` */
import { AI_MESSAGE_META } from '../src/lessons/data/aiMessageMeta.ts'
import { speechName } from '../supabase/functions/_shared/speechName.ts'
import { romanizeLine } from './sound/korean.mjs'
import { keepRecording } from './sound/recordings.mjs'
import { inTurns } from './sound/speak.mjs'
import { MORNING } from './sound/voices.mjs'

const SPOKEN = { 'K팝 좋아해요?': '케이팝 좋아해요?' }

for (const [line, { romanization }] of AI_MESSAGE_META) {
  const heard = romanizeLine(line, SPOKEN[line])
  if (romanization !== heard)
    throw new Error(`${line} is romanized ${romanization}, but sounds like ${heard}`)
}

// The app itself brings the morning lines along.
const lines = [...AI_MESSAGE_META.keys()].filter((line) => !Object.values(MORNING).includes(line))
await inTurns(
  lines.map(
    (line) => async () =>
      keepRecording(
        `audio-files/speech/${await speechName(line)}.mp3`,
        { ko: line, spoken: SPOKEN[line] },
        'rovizura',
      ),
  ),
)
