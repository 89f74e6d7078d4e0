/** Pictures and recordings of the thirty day lessons, as they lie in storage. `npm run words` */
import { mkdir, writeFile } from 'node:fs/promises'
import { fileURLToPath } from 'node:url'
import { LIBRARY_VOCA_LESSONS } from '../src/vocabulary/data/libraryVocaLessons.ts'
import { png, smallPng } from './draw/render.mjs'
import { wordPicture } from './draw/words.mjs'
import { inTurns, speak } from './sound/speak.mjs'

const bucket = fileURLToPath(new URL('../supabase/seed/media/word-media/', import.meta.url))
const part = process.argv[2] ?? 'all'

async function draw(word, day, index, folders) {
  const drawing = await png(wordPicture(word, day, index), 1000, 1000, 640, { margin: 600 })
  const picture = await smallPng(drawing)
  for (const folder of folders) {
    await mkdir(bucket + folder, { recursive: true })
    await writeFile(`${bucket}${folder}/image.png`, picture)
  }
}

const taught = ['선생님']
const recordings = []
for (const [day, { words, patternPrompt }] of LIBRARY_VOCA_LESSONS.entries()) {
  const voice = day % 2 ? 'do_min' : 'min_ji'
  const record = (text, folder, pace) =>
    recordings.push(() => speak(text, voice, `${bucket}${folder}/audio.mp3`, { pace }))

  // The sentence that introduces the pattern shows the word it borrows from an earlier day.
  const prompt = `sentences/${patternPrompt.storageKey}`
  const borrowed = taught.find((word) => patternPrompt.korean.includes(word))
  if (part !== 'recordings') await draw(borrowed, day, 1.5, [prompt])
  record(patternPrompt.korean, prompt, 0.94)

  for (const [index, { storageKey, wordKor, sentence }] of words.entries()) {
    const folders = [`words/${storageKey}`, `sentences/${sentence.storageKey}`]
    if (part !== 'recordings') await draw(wordKor, day, index, folders)
    record(wordKor, folders[0], 0.86)
    record(sentence.korean, folders[1], 0.94)
    taught.push(wordKor)
  }
}
if (part !== 'pictures') await inTurns(recordings)
