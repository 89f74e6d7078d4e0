import { router } from 'expo-router'
import { wait } from '@/core/wait'
import { goHome, launch, openScreens, pathname, routeFiles, signInLearner } from './harness/app'
import { closeModal, seen, shown, swipeBack, tap, until, type View } from './harness/screen'
import { photograph } from './layout/photographer'
import { connection } from './native/engine'
import { tapNotification } from './native/notifications'

const examples: Record<string, string> = {
  '[dramaId]': 'seoul-first-night',
  '[episodeId]': 'seoul-first-night-1',
  '[scenario]': 'home',
  '[...coursePath]': 'roadmap',
}

const addresses = routeFiles
  .filter((file) => !/_layout|\+/.test(file))
  .map((file) => file.replace(/^\.|\/\(tabs\)|(\/index)?\.tsx$/g, '') || '/')
  .map((address) => address.replace(/\[.+?\]/g, (name) => examples[name] ?? 'unknown'))

const isInTabBar = (view: View | null): boolean =>
  view !== null && (/^tab-/.test(view.props.testID) || isInTabBar(view.parent))
const hasText = () => shown((_, view) => String(view.type) === 'Text' && !isInTabBar(view)).length > 0

test("a tap on the review's reminder starts the app at the review, and back leads to the learner's own page", async () => {
  await signInLearner()
  tapNotification('review_due_notification', { type: 'review_reminder' })
  launch()
  await until('the review', () => pathname() === '/me/review-session' && hasText())
  if (process.env.EXPO_OS === 'ios') return
  swipeBack()
  await until("the learner's own page", () => pathname() === '/me')
})

test('a tap on it later closes what lies over the tabs', async () => {
  router.navigate('/hangul-tracing-dev?character=ㅏ&source=library')
  await until('the letter', () => pathname() === '/hangul-tracing-dev')
  tapNotification('another_notification', { type: 'review_reminder' })
  await until('the review', () => pathname() === '/me/review-session')
  expect(openScreens()).toEqual(['(tabs)'])
})

test('a tab opens at its first screen once more, whatever was left open in it', async () => {
  await goHome()
  for (const address of ['/library/tabs/voca', '/library/lesson', '/home'] as const) {
    router.navigate(address)
    await until(address, () => pathname() === address)
  }
  await tap('tab-library')
  await until('the words', () => pathname() === '/library/tabs/voca')
  expect(openScreens('library')).toEqual(['tabs'])
})

/** The tabs share many of their screens, and what has nothing to show leads home. */
const drawn = new Set<string>()

test.each(addresses)('%s shows a screen or leads to one', async (address) => {
  router.navigate(address as never)
  await wait(200)
  await until('a text', () => connection.requests === 0 && hasText())
  if (seen('error-screen')) throw new Error('It has crashed')
  const name = pathname().split('/').at(-1) || 'start'
  if (!drawn.has(name)) await photograph(name)
  drawn.add(name)
  closeModal()
  await goHome()
})
