import { accessSync, constants } from 'node:fs'
import { delimiter, join } from 'node:path'
import { chromium } from '@playwright/test'

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome']
const known = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
]

/** The browser for tests: CHROMIUM, the first one of this machine, or the one that the test library has fetched. */
export function findChromium(): string | undefined {
  const onPath = (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder) => names.map((name) => join(folder, name)))
  return [process.env.CHROMIUM, ...onPath, ...known, chromium.executablePath()].find((file) => {
    try {
      accessSync(file!, constants.X_OK)
      return true
    } catch {
      return false
    }
  })
}

/** The same, fetched when there is none. */
export async function needChromium(): Promise<string> {
  const found = findChromium()
  if (found) return found
  console.log('No Chromium found: fetching the one of the test library …')
  // The test library reads this file for its settings, and can't read that one.
  const { bin, fail, run } = await import('./lib.mts')
  await run(bin('playwright'), ['install', 'chromium'])
  return (
    findChromium() ??
    fail(
      'It could not be fetched. Install Chromium or Chrome (Debian: "apt-get install chromium"), or set CHROMIUM to its path.',
    )
  )
}
