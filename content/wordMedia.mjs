/** Pictures and recordings of the thirty day lessons, as they lie in storage. `npm run words` */
import { mkdir, rm, writeFile } from 'node:fs/promises'
import { fileURLToPath } from 'node:url'
import { LIBRARY_VOCA_LESSONS } from '../src/vocabulary/data/libraryVocaLessons.ts'
import { png, smallPng } from './draw/render.mjs'
import { wordPicture } from './draw/words.mjs'
import { inTurns, speak } from './sound/speak.mjs'

const bucket = fileURLToPath(new URL('../supabase/seed/media/word-media/', import.meta.url))
const part = process.argv[2] ?? 'all'
const recordings = []
if (part === 'all') await rm(bucket, { recursive: true, force: true })

for (const [day, { words, patternPrompt }] of LIBRARY_VOCA_LESSONS.entries()) {
  const voice = day % 2 ? 'do_min' : 'min_ji'
  for (const [index, { storageKey, wordKor, sentence }] of words.entries()) {
    if (part !== 'recordings') {
      const picture = await smallPng(
        await png(wordPicture(wordKor, day, index), 1000, 1000, 640, { margin: 600 }),
      )
      for (const folder of [`words/${storageKey}`, `sentences/${sentence.storageKey}`]) {
        await mkdir(bucket + folder, { recursive: true })
        await writeFile(`${bucket}${folder}/image.png`, picture)
      }
    }
    recordings.push(
      () => speak(wordKor, voice, `${bucket}words/${storageKey}/audio.mp3`, { pace: 0.86 }),
      () =>
        speak(sentence.korean, voice, `${bucket}sentences/${sentence.storageKey}/audio.mp3`, { pace: 0.94 }),
    )
  }
  recordings.push(() =>
    speak(patternPrompt.korean, voice, `${bucket}sentences/${patternPrompt.storageKey}/audio.mp3`, {
      pace: 0.94,
    }),
  )
}
if (part !== 'pictures') await inTurns(recordings)
