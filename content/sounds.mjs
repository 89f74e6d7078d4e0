/** Makes every sound that the app brings along. `npm run sounds` */
import { mkdir, writeFile } from 'node:fs/promises'
import { fileURLToPath } from 'node:url'
import { CAST } from './draw/cast.mjs'
import { EFFECTS, renderEffect } from './sound/effects.mjs'
import { inTurns, speak } from './sound/speak.mjs'
import { EXCLAMATIONS, MORNING } from './sound/voices.mjs'

const folder = fileURLToPath(new URL('../assets/sounds/', import.meta.url))
await mkdir(folder, { recursive: true })
for (const [name, effect] of Object.entries(EFFECTS))
  await writeFile(`${folder}${name}.wav`, renderEffect(effect))

const exclamations = Object.entries(CAST).flatMap(([key, { file }]) =>
  Object.entries(EXCLAMATIONS).map(
    ([name, text]) =>
      () =>
        speak(text, key, `${folder}reactions/${file}/${name}.mp3`, { pace: 1.08 }),
  ),
)
const morning = Object.entries(MORNING).map(
  ([name, text]) =>
    () =>
      speak(text, 'rovizura', `${folder}voca-dialogue/rovizura/${name}.mp3`),
)
await inTurns([...exclamations, ...morning])
