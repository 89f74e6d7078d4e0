import { expectAccessible } from '../accessibility'
import { expect, test } from '../fixtures'
import { cardLessons } from '../screens/cardLessons'
import { centerOf, clips } from '../screens/clips'

test('touch, wheel and keys turn one page; one clip sounds, and none once the tab is left', async ({
  page,
}) => {
  const feed = clips(page)
  await page.goto('/library/tabs/clip')
  await page.getByTestId('clip-guide').click()
  const seen = [await feed.playing()]
  for (const turn of [
    () => feed.swipe('next'),
    () => page.mouse.move(120, 300).then(() => page.mouse.wheel(0, 120)),
    () => page.keyboard.press('ArrowDown'),
  ]) {
    await turn()
    await expect.poll(feed.id).not.toBe(seen.at(-1))
    seen.push(await feed.playing())
  }
  for (const back of [() => page.keyboard.press('ArrowUp'), () => feed.swipe('previous')]) {
    seen.pop()
    await back()
    await expect.poll(feed.id).toBe(seen.at(-1))
    await feed.playing()
  }
  await expect(page.locator('video')).toHaveCount(3)
  await expectAccessible(page)
  // What the focus would do to a page beside the screen.
  await page
    .getByTestId('clip-neighbour')
    .last()
    .evaluate((next) => next.scrollIntoView())
  await feed.playing()

  await feed.visible('clip-zone-center').tap()
  await feed.silent()
  await feed.visible('clip-zone-backward').tap()
  expect(await feed.playing()).toBe(seen.at(-1))

  await page.getByTestId('library-tabs-voca').click()
  await feed.silent()
  await page.keyboard.press('ArrowDown')
  await page.getByTestId('library-tabs-clip').click()
  expect(await feed.playing()).toBe(seen.at(-1))
})

test('a clip that the browser starts for a touch only says so, on every page', async ({ page }) => {
  const feed = clips(page)
  await feed.skipGuide()
  // As Safari does it on phones: before a touch it loads what is known of a film, but no frame.
  await page.addInitScript(() => {
    const { prototype } = HTMLMediaElement
    prototype.play = () => Promise.reject(new DOMException('', 'NotAllowedError'))
    Object.defineProperty(prototype, 'readyState', { get: () => HTMLMediaElement.HAVE_METADATA })
    for (const name of ['loadeddata', 'canplay'])
      window.addEventListener(name, (event) => event.stopImmediatePropagation(), true)
  })
  await page.goto('/library/tabs/clip')
  const start = feed.visible('btn-clip-start')
  await expect(start).toBeVisible()
  const first = await feed.id()
  await page.mouse.move(120, 300)
  await page.mouse.wheel(0, 120)
  await expect.poll(feed.id).not.toBe(first)
  await expect(start).toBeVisible()
})

test('a link opens its clip, whose words are heard at half speed, translated and said', async ({ page }) => {
  const feed = clips(page)
  await page.goto('/explore?videoId=iced-coffee')
  await feed.visible('btn-clip-speed').click()
  await feed.silent()
  await page.getByTestId('clip-speed-0.5').click()
  await feed.standAt(4.6, '아이스')

  await feed.words.nth(0).tap()
  await feed.words.nth(1).tap()
  await expect(feed.meaning).toHaveText('coffee')
  await expect.poll(feed.time).toBeGreaterThan(5.77)
  await feed.silent()
  expect(await feed.time()).toBeLessThan(6.4)

  // It strays upwards as a swipe would.
  const [from, to] = [await centerOf(feed.words.nth(2)), await centerOf(feed.words.nth(0))]
  await feed.touchDrag(from, { x: from.x, y: from.y - 300 })
  await expect(feed.chosenWords).toHaveText(['주세요.'])
  await feed.touchDrag(from, to)
  await expect(feed.chosenWords).toHaveCount(3)
  await expect(feed.meaning).toHaveText(await feed.visible('subtitle-translation').innerText())

  await feed.visible('btn-subtitle-speak').click()
  await expect(page.getByTestId('clip-pronunciation')).toContainText('커피')
  await feed.silent()
  await page.goBack()
  await expect(feed.chosenWords).toHaveCount(0)
  await feed.playing()
})

test('a word is practised with its own meaning, not with that of its line', async ({ page }) => {
  const feed = clips(page)
  await feed.skipGuide()
  await page.goto('/explore?videoId=iced-coffee')
  await feed.standAt(4.6, '아이스')
  await feed.words.nth(1).tap()
  await feed.visible('btn-subtitle-speak').click()
  await expect(page.getByTestId('clip-pronunciation').getByText('coffee', { exact: true })).toBeVisible()
})

test('topic, bookmarks and history survive a reload, and a bookmark leads to its clip', async ({ page }) => {
  const feed = clips(page)
  await feed.skipGuide()
  await page.goto('/explore?videoId=dont-go')
  // Also on a phone that lies on its side.
  await page.setViewportSize({ width: 640, height: 360 })
  await feed.visible('btn-clip-save').click()
  await page.setViewportSize({ width: 393, height: 852 })
  await expect(feed.visible('btn-clip-save')).toHaveText('Saved')
  const history = () => page.evaluate(() => localStorage.getItem('async/clip_watch_history_v1') ?? '')
  await expect.poll(history).toContain('dont-go')
  await feed.choose('travel')
  await expect.poll(feed.id).not.toBe('dont-go')
  await expect(page).not.toHaveURL(/videoId/)

  await page.goto('/library/tabs/clip')
  await expect(feed.visible('clip-filter-trigger')).toHaveText('travel')
  await feed.visible('clip-filter-trigger').click()
  await expect(feed.visible('clip-filter-menu')).toBeVisible()
  await page.goBack()
  await expect(feed.visible('clip-filter-menu')).toBeHidden()
  const travelling = await feed.playing()
  expect(['not-spicy', 'passport-please', 'very-near']).toContain(travelling)
  await expect.poll(history).toMatch(new RegExp(`${travelling}.*dont-go`))

  await feed.swipe('next')
  await feed.choose('bookmarks')
  await expect(page.getByTestId('clip-bookmark-dont-go')).toContainText('K-Drama')
  await feed.silent()
  await expectAccessible(page)
  await page.getByTestId('clip-bookmark-dont-go').click()
  await expect.poll(feed.sounding).toEqual(['dont-go'])
  await expect(feed.visible('clip-filter-trigger')).toHaveText('k-drama')
})

test('a failed load, a clip that is gone and a film that fails each have a way on', async ({ page }) => {
  const feed = clips(page)
  await feed.skipGuide()
  const bookmarks = JSON.stringify([{ videoId: 'gone', savedAt: 1, videoTitle: 'Old', categoryId: 'travel' }])
  await page.addInitScript((saved) => localStorage.setItem('async/clip_saved_v1', saved), `s:${bookmarks}`)
  await page.route(/video_subtitles/, (route) => route.fulfill({ status: 500, json: { message: 'down' } }))
  await page.goto('/explore?videoId=gone')
  await expect(page.getByTestId('clips-failed-retry')).toBeVisible({ timeout: 30_000 })
  await page.unroute(/video_subtitles/)
  await page.getByTestId('clips-failed-retry').click()
  await expect(page.getByText('This clip is no longer available')).toBeVisible()

  await page.route(/\.mp4/, (route) => route.abort())
  await page.getByTestId('btn-clips-show-all').click()
  await expect(page.getByTestId('btn-clip-retry')).toBeVisible()
  await page.unroute(/\.mp4/)
  await page.getByTestId('btn-clip-retry').click()
  await feed.playing()
  await page.keyboard.press('ArrowDown')
  await expect(page.getByTestId('clip-neighbour')).toHaveCount(2)
  await feed.playing()

  await feed.choose('bookmarks')
  await page.getByTestId('clip-bookmark-gone').click()
  await expect(page.getByText('This clip is no longer available')).toBeVisible()
  await page.getByTestId('btn-clips-show-all').click()
  await feed.playing()
})

test('the guide never covers a clip that fails, and comes with the first that plays', async ({ page }) => {
  const feed = clips(page)
  const guide = page.getByTestId('clip-guide')
  await page.route(/\.mp4/, (route) => route.abort())
  await page.goto('/library/tabs/clip')
  await expect(page.getByTestId('btn-clip-retry')).toBeVisible()
  await expect(guide).toBeHidden()
  await page.getByTestId('btn-clip-retry').click()
  await expect(page.getByTestId('btn-clip-retry')).toBeVisible()
  await page.reload()
  await expect(page.getByTestId('btn-clip-retry')).toBeVisible()
  await page.unroute(/\.mp4/)
  await page.getByTestId('btn-clip-retry').click()
  await guide.click()
  await feed.playing()
})

test("a lesson's video has the clips' tap zones and words", async ({ page }) => {
  const preview = clips(page)
  const lessons = cardLessons(page)
  await lessons.open()
  await lessons.card('lesson-cafe').click()
  await page.getByRole('button', { name: 'Start with Video' }).click()
  await preview.standAt(1, '어서')
  await preview.doubleTap('forward')
  await expect(preview.words).toHaveText(['아이스', '커피', '주세요.'])
  await preview.words.nth(1).click()
  await expect(preview.meaning).toHaveText('coffee')
  await page.getByTestId('btn-lesson-video-close').click()
  await expect(page.locator('video')).toHaveCount(0)
  await expect(page.getByTestId('btn-lesson-start')).toBeVisible()
})
