import type { Page } from '@playwright/test'
import { getLibraryTracingDefinition } from '@/hangul/model/libraryTracing'
import { HANGUL_TRACING_DEFINITIONS } from '@/hangul/model/tracingDefinitions'
import type { TracingPoint } from '@/hangul/types'

/** Distance between two touches of the scripted finger, in the letter's units. */
const STEP = 22

function alongLine(points: TracingPoint[]): TracingPoint[] {
  return points.flatMap((to, index) => {
    const from = points[index - 1] ?? to
    const steps = Math.max(1, Math.ceil(Math.hypot(to.x - from.x, to.y - from.y) / STEP))
    return Array.from({ length: steps }, (_, step) => ({
      x: from.x + ((to.x - from.x) * (step + 1)) / steps,
      y: from.y + ((to.y - from.y) * (step + 1)) / steps,
    }))
  })
}

/** The library has the letters, lessons have syllables as well. */
function strokesOf(character: string) {
  const definitions = [getLibraryTracingDefinition(character)!, ...Object.values(HANGUL_TRACING_DEFINITIONS)]
  return definitions.find((one) => one.character === character)!.strokes
}

/** A scripted finger on the letter's box, of which the screen shows the middle, magnified. */
export const finger = (page: Page, magnified = 1) => {
  const shown = 220 / magnified
  const corner = (220 - shown) / 2
  return async (points: TracingPoint[]) => {
    const box = (await page.getByTestId('hangul-tracing-surface').boundingBox())!
    const side = Math.min(box.width, box.height)
    const toScreen = ({ x, y }: TracingPoint) =>
      [
        box.x + (box.width - side) / 2 + ((x - corner) / shown) * side,
        box.y + (box.height - side) / 2 + ((y - corner) / shown) * side,
      ] as const
    const [first, ...rest] = alongLine(points)
    await page.mouse.move(...toScreen(first!))
    await page.mouse.down()
    for (const point of rest) await page.mouse.move(...toScreen(point))
    await page.mouse.up()
  }
}

/** The library's alphabet and the tracing screen that its letters open. */
export const tracing = (page: Page) => {
  const surface = page.getByTestId('hangul-tracing-surface')
  const drag = finger(page, 1.16)
  return {
    open: () => page.goto('/library/tabs/alphabet'),
    letterCard: (letter: string) => page.getByTestId(`alphabet-letter-card-${letter}`),
    progressOf: (letter: string) => page.getByTestId(`alphabet-progress-fill-${letter}`),
    replay: page.getByTestId('hangul-tracing-replay-button'),
    correct: page.getByTestId('hangul-tracing-correct-badge'),
    write: async (letter: string, { backwards = false } = {}) => {
      await surface.waitFor()
      for (const { points } of strokesOf(letter)) await drag(backwards ? [...points].reverse() : points)
    },
  }
}
