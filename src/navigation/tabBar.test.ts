import { getLibraryReturnToHref, type TabName, tabBarLook } from './tabBar'

test.each([
  ['home', '/home', 'light'],
  ['home', '/home/drama/d/episode/e', 'hidden'],
  ['home', '/home/streak-share', 'hidden'],
  ['story', '/story', 'dark'],
  ['story', '/story/roadmap', 'hidden'],
  ['story', '/story/streak-share', 'hidden'],
  ['story', '/story/tutor-detail', 'dark'],
  ['story', '/story/streak-detail', 'dark'],
  ['library', '/library/tabs/voca', 'hidden'],
  ['chat', '/chat', 'dark'],
  ['me', '/me', 'light'],
  ['me', '/me/streak-share', 'light'],
  ['me', '/me/profile', 'hidden'],
  ['story', '/lesson-resume-modal', 'hidden'],
  ['home', '/(tabs)/home', 'light'],
  ['home', '', 'light'],
] as const)('under the tab %s on %s the bar is %s', (tab, pathname, look) => {
  expect(tabBarLook(tab as TabName, pathname)).toBe(look)
})

test('the library leads back to the tab it was opened from', () => {
  expect(['home', 'chat', 'me', 'story', 'library', undefined].map(getLibraryReturnToHref)).toEqual([
    '/(tabs)/home',
    '/(tabs)/chat',
    '/(tabs)/me',
    '/(tabs)/story',
    '/(tabs)/story',
    '/(tabs)/story',
  ])
})
