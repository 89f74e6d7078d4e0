import type { Page } from '@playwright/test'

/** Two taps on one spot, the second as soon as the first has brought `next`. */
export async function tapTwice(page: Page, testId: string, next: string) {
  const target = page.getByTestId(testId)
  await target.click({ trial: true })
  const { x, y, width, height } = (await target.boundingBox())!
  const spot = [x + width / 2, y + height / 2] as const
  const secondTap = await page.evaluateHandle(
    ([next, x, y]) => ({
      done: new Promise<void>((resolve) => {
        const look = () => {
          if (
            !document.querySelector(`[data-testid="${next}"]`)?.checkVisibility({ visibilityProperty: true })
          ) {
            return void requestAnimationFrame(look)
          }
          document.elementFromPoint(x, y)?.dispatchEvent(new MouseEvent('click', { bubbles: true }))
          resolve()
        }
        look()
      }),
    }),
    [next, ...spot] as const,
  )
  await page.touchscreen.tap(...spot)
  await secondTap.evaluate(({ done }) => done)
}
