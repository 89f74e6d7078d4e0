import { readdirSync } from 'node:fs'
import type { Locator, Page } from '@playwright/test'
import { expect, test } from '../fixtures'

/**
 * Where each address leads a learner who types it or loads it again: to itself, unless another place is named.
 * A lesson without its cards, and a modal without the screen that opened it, have nothing to show.
 */
const elsewhere: Record<string, string> = {
  '/': '/home',
  '/login': '/home',
  '/onboarding': '/home',
  '/signup-gate': '/home',
  '/referral': '/home',
  '/callkit-dev': '/home',
  '/course': '/story',
  '/course/roadmap': '/story/roadmap',
  '/story/launcher': '/story/roadmap',
  '/library': '/library/tabs/voca',
  '/hangul-tracing-dev': '/library/tabs/alphabet',
  '/story/hangul-tracing-dev': '/library/tabs/alphabet',
  // Without the lesson that it was opened for.
  '/library/lesson-content': '/home',
  '/story/lesson-content': '/home',
  // Without the film that it plays.
  '/library/video-simulation': '/home',
  '/story/video-simulation': '/home',
  // Without the scene that they follow.
  '/library/simulation-complete': '/home',
  '/library/simulation-result': '/home',
  '/library/teaching-completion': '/home',
  '/story/simulation-complete': '/home',
  '/story/simulation-result': '/home',
  '/story/teaching-completion': '/home',
  '/character-select-modal': '/home',
  '/chat-exit-survey-modal': '/home',
  '/clip-bookmark-modal': '/home',
  '/lesson-resume-modal': '/home',
  '/level-select-modal': '/home',
  '/nps-modal': '/home',
  '/pmf-survey-modal': '/home',
  '/premium-interview-modal': '/home',
  '/simulation-close-confirm-modal': '/home',
  '/simulation-exit-survey-modal': '/home',
}

const examples: [string, string][] = [
  ['/(tabs)', ''],
  ['[dramaId]', 'd1'],
  ['[episodeId]', 'e1'],
  ['[scenario]', 'home'],
  ['[...coursePath]', 'roadmap'],
]

const addresses = (readdirSync('src/routes', { recursive: true }) as string[])
  .filter((file) => file.endsWith('.tsx') && !/_layout|\+/.test(file))
  .map((file) => {
    const path = `/${file.replace(/\.tsx$/, '').replace(/(^|\/)index$/, '')}`
    return examples.reduce((text, [part, example]) => text.replace(part, example), path)
  })
  .sort()

const pathOf = (page: Page) => new URL(page.url()).pathname
const visibleText = (page: Page) => page.locator('#root').innerText()

async function expectScreen(page: Page, path: string, from: string) {
  await expect.poll(() => pathOf(page), { message: `${from} leads to` }).toBe(path)
  await expect.poll(async () => (await visibleText(page)).trim(), { message: `${from} shows` }).not.toBe('')
}

const GROUPS = 8
for (let group = 0; group < GROUPS; group += 1) {
  test(`every address shows a screen or leads to one (${group + 1} of ${GROUPS})`, async ({ page }) => {
    for (const address of addresses.filter((_, place) => place % GROUPS === group)) {
      const target = elsewhere[address] ?? address
      await page.goto(address)
      await expectScreen(page, target, address)
      await page.reload()
      await expectScreen(page, target, `${address}, loaded again,`)
    }
  })
}

test.describe('links', () => {
  for (const [link, target] of [
    ['/library/story/drama/d1', '/library/drama/d1'],
    ['/story/drama/d1?segment=s9&x=1', '/story/drama/d1?x=1&segmentId=s9'],
    ['/course/roadmap?courseId=c1', '/story/roadmap?courseId=c1'],
    ['/nowhere', '/home'],
  ] as const) {
    test(`${link} opens ${target}`, async ({ page }) => {
      await page.goto(link)
      await expect(page).toHaveURL(target)
    })
  }

  test('a link cannot unlock a tutor', async ({ page }) => {
    const select = page.getByRole('button', { name: 'Select' })
    await page.goto('/story/tutor-detail?characterKey=min_ji')
    await expect(select).toBeVisible()
    await page.goto('/story/tutor-detail?characterKey=rovizura&isLocked=false')
    await expect(page.getByText('Rovizura')).toBeVisible()
    await expect(select).toBeHidden()
  })
})

/** By the sheet's head, as a finger does it. */
async function pullDown(page: Page, head: Locator) {
  const { x, y } = (await head.boundingBox())!
  await page.mouse.move(x + 5, y + 5)
  await page.mouse.down()
  await page.mouse.move(x + 5, y + 150, { steps: 10 })
  await page.mouse.up()
}

test('back leads from each tab to the first, and the level picker closes in every way', async ({ page }) => {
  await page.goto('/home')
  for (const tab of ['story', 'chat', 'me', 'home']) {
    await page.getByTestId(`tab-${tab}`).click()
    await expect.poll(() => pathOf(page)).toBe(`/${tab}`)
  }
  for (const [tab, path] of [
    ['library', '/library/tabs/voca'],
    ['chat', '/chat'],
  ] as const) {
    await page.getByTestId(`tab-${tab}`).click()
    await expect.poll(() => pathOf(page)).toBe(path)
    await page.goBack()
    await expect.poll(() => pathOf(page)).toBe('/home')
  }
  const level = page.getByTestId('learning-status-level').filter({ visible: true })
  const title = page.getByText('Select your level')
  for (const close of [
    () => page.keyboard.press('Escape'),
    () => page.goBack(),
    () => page.getByLabel('Close level selector').click(),
    () => pullDown(page, title),
    () => page.getByTestId('level-4').click(),
  ]) {
    await level.click()
    await expect(title).toBeVisible()
    await close()
    await expect(title).toBeHidden()
    await expect.poll(() => pathOf(page)).toBe('/home')
    await expect(level).toBeFocused()
  }
  await expect(level).toContainText('Lv.4')

  await page.getByTestId('tab-story').click()
  await page.getByTestId('screen-story').getByTestId('learning-status-level').click()
  await expect(title).toBeVisible()
  // The address follows a moment later, and would end the reload.
  await expect(page).toHaveURL(/level-select-modal/)
  // What has loaded gives up the sheet's address at once, and the test library would wait for the first one for ever.
  await page.reload({ waitUntil: 'commit' })
  await expect.poll(() => pathOf(page)).toBe('/story')
})

test('a screen that fails gives way to a fresh start, also without a connection', async ({
  page,
  network,
}) => {
  await page.goto('/home')
  await page.getByTestId('tab-me').click()
  // In one go: the page that holds the card may fail of it too.
  await page.getByTestId('streak-card').evaluate((card: HTMLElement) => {
    Date.prototype.toLocaleDateString = () => {
      throw new Error('A broken calendar')
    }
    card.click()
  })
  await expect(page.getByTestId('error-screen')).toBeVisible()
  await network.cut()
  await page.getByTestId('btn-reload-app').click()
  await expect(page).toHaveURL('/home')
  await expect(page.getByTestId('screen-home')).toBeVisible()
})
