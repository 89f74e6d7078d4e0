/** Draws every picture that the app brings along. `npm run pictures` */
import { mkdir, writeFile } from 'node:fs/promises'
import { dirname } from 'node:path'
import { fileURLToPath } from 'node:url'
import { CAST } from './draw/cast.mjs'
import { figure } from './draw/figure.mjs'
import { everyone, landing, roleplay, storyChoice } from './draw/groups.mjs'
import { icon, notice, sign } from './draw/icon.mjs'
import { place } from './draw/ink.mjs'
import {
  CHANNELS,
  callNotification,
  cat,
  community,
  gift,
  placeholder,
  settingsGuide,
  swipeGuide,
} from './draw/objects.mjs'
import { FLAME, flame } from './draw/props.mjs'
import { REACTIONS } from './draw/reactions.mjs'
import { png, smallPng, webp } from './draw/render.mjs'
import { rect } from './draw/scenes.mjs'

const assets = fileURLToPath(new URL('../assets/', import.meta.url))

async function save(file, drawing, width, height, pixels = width, options = {}) {
  const image = await png(drawing, width, height, pixels, options)
  await mkdir(dirname(assets + file), { recursive: true })
  await writeFile(assets + file, await (file.endsWith('.webp') ? webp : smallPng)(image))
}
const streak = (colours) => flame(500, 500, 8.6, colours, 2.6)

await save('dedevu.png', icon, 1024, 1024)
await save('../public/splash.png', icon, 1024, 1024, 288)
await save(
  'images/icon-foreground.png',
  place(512, 512, 0.62, `<g transform="translate(-512 -512)">${sign}</g>`),
  1024,
  1024,
)
await save(
  'favicon.png',
  `<clipPath id="round"><rect width="1024" height="1024" rx="230"/></clipPath><g clip-path="url(#round)">${icon}</g>`,
  1024,
  1024,
  96,
)
await save('images/notification-icon.png', notice, 1024, 1024, 96)
await save('images/landing.webp', landing(), 1568, 1351, 1568, { margin: 600 })
await save('images/landing_characters.png', everyone(), 1280, 1600, 1280, { margin: 500 })
await save('flame.png', streak(FLAME.lit), 1000, 1000, 768)
await save('flame-gray.png', streak(FLAME.grey), 1000, 1000, 768)
await save('images/streak-on.png', streak(FLAME.lit), 1000, 1000, 144)
await save('images/streak-off.png', streak(FLAME.grey), 1000, 1000, 144)
await save('images/cat-character.png', cat(), 1000, 1000, 480)
await save('images/story-choice-intro.webp', storyChoice(), 1080, 720, 1080, { margin: 300 })
await save('images/home_roleplay_nudge_downloads_1.webp', roleplay(), 1000, 1000, 480, { margin: 400 })
await save('images/notification-settings-guide.ios.png', settingsGuide('ios'), 1170, 960)
await save('images/notification-settings-guide.android.png', settingsGuide('android'), 1170, 960)
await save('images/notification-settings-guide.png', settingsGuide('web'), 1170, 960)
await save('images/gift.png', gift(), 1000, 1000, 480)
await save('images/swipe_guide.png', swipeGuide(), 1080, 1920)
await save('images/call-notification.webp', callNotification(), 1020, 600, 1020, { margin: 300 })
for (const [name, drawing] of Object.entries(CHANNELS))
  await save(`images/channels/${name}.png`, drawing, 96, 96)
await save('images/community.png', community('#5865F2', '#ffffff'), 160, 160)
await save('images/community-white.png', community('#ffffff', '#5865F2'), 160, 160)
await save('images/placeholder.webp', placeholder(), 400, 600)

for (const [key, { file, ground }] of Object.entries(CAST)) {
  // The head lies in the middle square, so that a round cut shows the whole face.
  await save(`images/${file}.webp`, place(0, 396, 1.08, figure(key)), 1080, 1872)
  await save(`images/faces/${file}.png`, rect(0, 0, 1000, 1000, ground) + figure(key), 1000, 1000, 192)
  for (const [name, mood] of Object.entries(REACTIONS)) {
    await save(`images/reactions/${file}/${name}.webp`, figure(key, mood), 1000, 1000, 480)
  }
}
