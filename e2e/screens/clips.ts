import { expect, type Locator, type Page } from '@playwright/test'

type Point = { x: number; y: number }

export const centerOf = async (locator: Locator): Promise<Point> => {
  const box = (await locator.boundingBox())!
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 }
}

export function clips(page: Page) {
  const visible = (testId: string) => page.getByTestId(testId).filter({ visible: true })
  const current = visible('clip-current')
  const video = current.locator('video')
  return {
    visible,
    video,
    words: current.getByTestId('subtitle-word'),
    chosenWords: current.locator('[aria-pressed="true"]'),
    meaning: current.getByTestId('subtitle-meaning'),

    skipGuide: () => page.addInitScript(`localStorage.setItem('async/shorts_first_visit', 's:true')`),

    time: () => video.evaluate((element: HTMLVideoElement) => element.currentTime),
    id: () => video.evaluate((element: HTMLVideoElement) => /([^/]+)\.mp4/.exec(element.src)?.[1]),
    sounding: () =>
      page
        .locator('video')
        .evaluateAll((all: HTMLVideoElement[]) =>
          all.filter(({ paused }) => !paused).map(({ src }) => /([^/]+)\.mp4/.exec(src)?.[1]),
        ),

    /** Waits until the clip on screen stands in its place and is the only one that plays. */
    async playing() {
      await expect
        .poll(
          async () =>
            (await this.sounding()).join() === (await this.id()) && (await current.boundingBox())?.y,
        )
        .toBe(0)
      return (await this.id())!
    },
    silent() {
      return expect.poll(() => this.sounding()).toEqual([])
    },

    /** Stops the clip in the line that is spoken at that second. */
    async standAt(seconds: number, firstWord: string) {
      await this.playing()
      await video.evaluate((element: HTMLVideoElement, at) => {
        element.pause()
        element.currentTime = at
      }, seconds)
      await expect(this.words.first()).toHaveText(firstWord)
    },

    async touchDrag(from: Point, to: Point) {
      const input = await page.context().newCDPSession(page)
      await input.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [from] })
      for (const part of [0.1, 0.3, 0.6, 1]) {
        const point = { x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part }
        await input.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [point] })
      }
      // A finger that leaves in full flight makes the browser swallow the next tap, as if it stopped a scroll.
      await page.waitForTimeout(100)
      await input.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
      await input.detach()
    },
    swipe(to: 'next' | 'previous') {
      const [low, high] = [
        { x: 120, y: 440 },
        { x: 120, y: 100 },
      ]
      return to === 'next' ? this.touchDrag(low, high) : this.touchDrag(high, low)
    },

    /** Both taps in one go, so that a busy machine can't part them. */
    doubleTap: (direction: 'backward' | 'forward') =>
      current.getByTestId(`clip-zone-${direction}`).evaluate((zone: HTMLElement) => {
        for (const value of [performance.now(), performance.now() + 150]) {
          zone.dispatchEvent(
            Object.defineProperty(new MouseEvent('click', { bubbles: true }), 'timeStamp', { value }),
          )
        }
      }),

    async choose(option: string) {
      await visible('clip-filter-trigger').click()
      await visible(`clip-filter-option-${option}`).click()
    },
  }
}
