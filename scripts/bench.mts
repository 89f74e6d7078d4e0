/**
 * `npm run bench`: the app's first screen against the framework's own empty starter app, built and served the
 * same way, in one run, as ratios; then what a press, a film and a poor line cost. Medians of five. Wants an
 * otherwise idle machine.
 */
import { spawn } from 'node:child_process'
import { mkdirSync, rmSync, symlinkSync, writeFileSync } from 'node:fs'
import { chromium } from '@playwright/test'
import { signInLearner } from '../e2e/fixtures'
import { measureKey, measureNextCard } from './benchCards.mts'
import { measureClips } from './benchClips.mts'
import { type EpisodeTimes, measureEpisode } from './benchEpisode.mts'
import { measureFilmStarts } from './benchSimulation.mts'
import { measureEpisodeStart, measureFirstCard, type SlowTimes } from './benchSlowLine.mts'
import { measureSpeaking } from './benchSpeech.mts'
import { measureTracing } from './benchTracing.mts'
import { needChromium } from './chromium.mts'
import { bin, fail, freePort, root, run, seconds, stopTree } from './lib.mts'

const runs = Number(process.env.BENCH_RUNS || 5)
/** A frame at 60 a second, in milliseconds. */
const frame = 16
/** A frame of a story's film. */
const filmFrame = 50
const executablePath = await needChromium()
const folder = `${root}node_modules/.cache/bench`
const starter = `${folder}/starter`

/** What the framework's own set-up leaves after its "reset-project": the router with one empty screen. */
function prepareStarter() {
  rmSync(starter, { recursive: true, force: true })
  mkdirSync(`${starter}/app`, { recursive: true })
  symlinkSync(`${root}node_modules`, `${starter}/node_modules`)
  const files = {
    'package.json': JSON.stringify({
      name: 'starter',
      main: 'expo-router/entry',
      dependencies: { expo: '*' },
    }),
    'app.json': JSON.stringify({
      expo: {
        name: 'starter',
        slug: 'starter',
        scheme: 'starter',
        web: { output: 'single', bundler: 'metro' },
        plugins: [['expo-router', { asyncRoutes: { web: true, default: false } }]],
      },
    }),
    'app/_layout.tsx': `import { Stack } from 'expo-router'\nexport default function RootLayout() {\n  return <Stack />\n}\n`,
    'app/index.tsx': `import { Text, View } from 'react-native'\nexport default function Index() {\n  return (\n    <View style={{ flex: 1, justifyContent: 'center', alignItems: 'center' }}>\n      <Text testID="starter">Edit app/index.tsx to edit this screen.</Text>\n    </View>\n  )\n}\n`,
  }
  for (const [name, text] of Object.entries(files)) writeFileSync(`${starter}/${name}`, text)
}

/** Opens the start page and waits for what has this test id, until a finger would meet it. */
async function open(port: number, testId: string, isLearner: boolean) {
  const browser = await chromium.launch({
    executablePath,
    args: ['--disable-gpu', '--disable-background-networking'],
  })
  const page = await browser.newPage({ viewport: { width: 393, height: 852 } })
  if (isLearner) await signInLearner(page, `http://127.0.0.1:${port}`)
  await page.goto(`http://127.0.0.1:${port}/`, { waitUntil: 'commit' })
  // Asks in each frame: waiting for a selector asks less and less often, at last twice a second.
  await page.waitForFunction((id) => {
    const { left, top, width, height } =
      document.querySelector(`[data-testid="${id}"]`)?.getBoundingClientRect() ?? new DOMRect()
    const hit = document.elementFromPoint(left + width / 2, top + height / 2)
    return width > 0 && Boolean(hit?.closest(`[data-testid="${id}"]`))
  }, testId)
  return { browser, page }
}

type Measured = { time: number; script: number }

async function measure(port: number, testId: string, isLearner = false): Promise<Measured> {
  const { browser, page } = await open(port, testId, isLearner)
  const result = await page.evaluate(() => ({
    time: performance.now(),
    script: performance
      .getEntriesByType('resource')
      .map((entry) => entry as PerformanceResourceTiming)
      .filter((entry) => entry.initiatorType === 'script' || entry.name.endsWith('.js'))
      .reduce((sum, entry) => sum + entry.decodedBodySize, 0),
  }))
  await browser.close()
  return result
}

/** What has come over the line ten seconds after the first screen, also what was fetched ahead. */
async function measureBytes(port: number, testId: string, isLearner = false): Promise<number> {
  const { browser, page } = await open(port, testId, isLearner)
  await page.waitForTimeout(10_000)
  const bytes = await page.evaluate(() =>
    [...performance.getEntriesByType('navigation'), ...performance.getEntriesByType('resource')]
      .map((entry) => (entry as PerformanceResourceTiming).transferSize)
      .reduce((sum, size) => sum + size),
  )
  await browser.close()
  return bytes
}

const median = (values: number[]) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)]!

const since = Date.now()
prepareStarter()
console.log('Building both apps …')
if (await run('node', ['scripts/run.mjs', 'exportWeb', 'production', 'dist-production']))
  fail('The app could not be built.')
if (
  await run(bin('expo'), ['export', '-p', 'web', '--output-dir', `${folder}/dist`], {
    cwd: starter,
    stdio: ['ignore', 'ignore', 'inherit'],
  })
)
  fail('The starter app could not be built.')

const appPort = await freePort(4300)
const starterPort = await freePort(appPort + 1)
const servers = [
  ['dist-production', appPort],
  [`${folder}/dist`, starterPort],
].map(([build, port]) =>
  spawn('node', ['scripts/run.mjs', 'serveBuild', String(build), String(port)], {
    cwd: root,
    detached: true,
    stdio: 'ignore',
    env: { ...process.env, TEST_MODE: '1' },
  }),
)
process.on('exit', () => servers.forEach((server) => void stopTree(server)))
for (const port of [appPort, starterPort]) {
  for (let attempt = 0; ; attempt += 1) {
    if (
      await fetch(`http://127.0.0.1:${port}/backend/health`).then(
        (answer) => answer.ok,
        () => false,
      )
    )
      break
    if (attempt > 200) fail('A server did not start.')
    await new Promise((resolve) => setTimeout(resolve, 200))
  }
}

const onLanding = 'btn-onboarding-start'
const onHome = 'home-start-button'
const onStarter = 'starter'
const landing: Measured[] = []
const home: Measured[] = []
const empty: Measured[] = []
for (let index = 0; index <= runs; index += 1) {
  const round = [
    await measure(appPort, onLanding),
    await measure(appPort, onHome, true),
    await measure(starterPort, onStarter),
  ] as const
  if (index === 0) continue // warm-up
  landing.push(round[0])
  home.push(round[1])
  empty.push(round[2])
}

let missed = 0
for (const [own, key, what, goal] of [
  [landing, 'time', 'first usable screen', 1.5],
  [landing, 'script', 'script loaded before it', 2.3],
  [home, 'time', "a returning learner's home, cold", 2],
  [home, 'script', 'script loaded before it', 2.7],
] as const) {
  const [scale, unit] = key === 'script' ? [1000, 'kB'] : [1, 'ms']
  const [mine, other] = [own, empty].map((list) => median(list.map((entry) => entry[key])))
  const ratio = mine! / other!
  if (ratio > goal) missed += 1
  console.log(
    `${what}: ${Math.round(mine! / scale)} ${unit}, starter ${Math.round(other! / scale)} ${unit}, ratio ${ratio.toFixed(2)} (goal: at most ${goal})`,
  )
}

// The scripts of all screens are fetched ahead, and are most of it. A typeface or film too many misses the goal.
const starterBytes = await measureBytes(starterPort, onStarter)
for (const [what, bytes, goal] of [
  ['landing', await measureBytes(appPort, onLanding), 7],
  ['home', await measureBytes(appPort, onHome, true), 7],
] as const) {
  const ratio = bytes / starterBytes
  if (ratio > goal) missed += 1
  console.log(
    `loaded ten seconds after the ${what}: ${Math.round(bytes / 1000)} kB, starter ${Math.round(starterBytes / 1000)} kB, ratio ${ratio.toFixed(2)} (goal: at most ${goal})`,
  )
}

const browser = await chromium.launch({ executablePath, args: ['--disable-gpu'] })
for (const [what, measureOnce, goal] of [
  ['script from one card of a lesson to the next', measureNextCard, frame],
  ['script from a Hangul key to its letter', measureKey, frame],
  ['longest script while tracing a letter', measureTracing, frame],
  ['from a recognised word to its colour', measureSpeaking, 50],
] as const) {
  const times: number[] = []
  for (let index = 0; index < runs; index += 1) times.push(await measureOnce(browser, appPort))
  if (median(times) > goal) missed += 1
  console.log(`${what}: ${median(times).toFixed(1)} ms (goal: at most ${goal} ms)`)
}

const film = await measureFilmStarts(browser, appPort)
const startRatio = median(film.own) / median(film.bare)
const widestGap = Math.max(...film.gaps)
missed += Number(startRatio > 2) + Number(widestGap > 45)
console.log(
  `start of a simulation's segment: ${Math.round(median(film.own))} ms, bare video ${Math.round(median(film.bare))} ms, ratio ${startRatio.toFixed(2)} (goal: at most 2)`,
)
console.log(
  `sound and picture apart after a second, at worst: ${Math.round(widestGap)} ms (goal: at most 45 ms)`,
)

const episodes: EpisodeTimes[] = []
for (let index = 0; index < runs; index += 1) episodes.push(await measureEpisode(browser, appPort))
const inEpisodes = (key: keyof EpisodeTimes) => median(episodes.map((times) => times[key]))
const jumpRatio = inEpisodes('jump') / inEpisodes('bareJump')
missed += Number(jumpRatio > 2) + Number(inEpisodes('overrun') > filmFrame)
console.log(
  `from a choice to the first frame of its scene: ${Math.round(inEpisodes('jump'))} ms, bare video ${Math.round(inEpisodes('bareJump'))} ms, ratio ${jumpRatio.toFixed(2)} (goal: at most 2)`,
)
console.log(
  `picture past the start of the learner's line: ${Math.round(inEpisodes('overrun'))} ms (goal: at most ${filmFrame} ms)`,
)

// The first card needs some fifty scripts. Here they wait for each other, six at a time; hosts speak HTTP/2.
const overHttp2 = '; over HTTP/2 it was a third of the time'
for (const [what, otherName, measureOnce, goal, note] of [
  ['"Start" to the first card', 'with everything cached', measureFirstCard, 1.5, overHttp2],
  ['an episode to its moving film', 'bare video', measureEpisodeStart, 2, ''],
] as const) {
  const times: SlowTimes[] = []
  for (let index = 0; index < runs; index += 1) times.push(await measureOnce(browser, appPort))
  const [own, other] = [median(times.map((pair) => pair.own)), median(times.map((pair) => pair.other))]
  if (own / other > goal) missed += 1
  console.log(
    `on a slow line from ${what}: ${Math.round(own)} ms, ${otherName} ${Math.round(other)} ms, ratio ${(own / other).toFixed(2)} (goal: at most ${goal}${note})`,
  )
}

const { wordMs, early, late } = await measureClips(browser, appPort)
missed +=
  Number(median(wordMs) > 100) + Number(late.players > early.players || late.elements > early.elements)
console.log(
  `from tapping a clip's word to its sound: ${Math.round(median(wordMs))} ms (goal: at most 100 ms)`,
)
console.log(
  `after 200 swipes: ${late.players} players and ${late.elements} elements, after 5: ${early.players} and ${early.elements} (goal: no more)`,
)
await browser.close()
console.log(`Done after ${seconds(since)}${missed ? `, ${missed} goals missed` : ', all goals met'}.`)
process.exit(0)
