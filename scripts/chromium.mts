import { accessSync, constants } from 'node:fs'
import { delimiter, join } from 'node:path'

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome']
const known = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
]

/** The browser for tests: CHROMIUM, or the first one on the path. */
export function findChromium(): string | undefined {
  const onPath = (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder) => names.map((name) => join(folder, name)))
  return [process.env.CHROMIUM, ...onPath, ...known].find((file) => {
    try {
      accessSync(file!, constants.X_OK)
      return true
    } catch {
      return false
    }
  })
}

export const chromiumHint =
  'No Chromium found: install it (Debian: "apt-get install chromium"), or set CHROMIUM to the path of a Chromium or Chrome.'
