import type { TextStyle, ViewStyle } from 'react-native'
import { tabBarHeight } from '@/ui/tokens'

export const CLIP_TAB_ROUTE_NAME = 'explore/index'

export const TAB_LABEL_STYLE = { fontSize: 12, fontWeight: '500', marginTop: 4 } as const satisfies TextStyle

const TABS = 5
const ROOM_BETWEEN = 10
/** What the longest label of all languages takes, in parts of its size. */
const LONGEST_LABEL = 5.1

/** On the narrowest phones all labels are a little smaller, so that none is cut. */
export const tabLabelSize = (width: number) =>
  Math.min(TAB_LABEL_STYLE.fontSize, (width / TABS - ROOM_BETWEEN) / LONGEST_LABEL)

const barStyle = (bottomInset: number, backgroundColor: string, borderTopColor: string): ViewStyle => ({
  backgroundColor,
  borderTopColor,
  borderTopWidth: 1,
  height: bottomInset + tabBarHeight,
  paddingTop: 8,
  paddingBottom: bottomInset,
})

export const buildBaseTabBarStyle = (bottomInset: number) => barStyle(bottomInset, '#FFFFFF', '#E5E5E7')
export const buildDarkTabBarStyle = (bottomInset: number) => barStyle(bottomInset, '#000000', '#333333')

export const tabTints = {
  light: { active: '#000000', inactive: '#767676' },
  dark: { active: '#FFFFFF', inactive: '#8C8C8C' },
}

/** Modals beneath which the tab bar is hidden. The others leave it as it is. */
const HIDING_MODALS = [
  'lesson-resume-modal',
  'character-select-modal',
  'clip-bookmark-modal',
  'simulation-close-confirm-modal',
  'simulation-exit-survey-modal',
  'pmf-survey-modal',
  'premium-interview-modal',
]

/** Of a lesson or a scene, wherever it was opened. */
const SCENE_SCREENS = [
  'drama',
  'roadmap',
  'lesson',
  'lesson-content',
  'video-simulation',
  'teaching-completion',
  'video-simulation-list',
  'video-simulation-subcategory',
  'course-item-completion',
  'simulation-result',
  'simulation-complete',
  'streak-share',
]

/** Screens of each tab that take the whole height. */
const FULL_SCREENS: Record<string, readonly string[]> = {
  home: ['drama', 'streak-share'],
  story: [...SCENE_SCREENS, 'launcher', 'screen-types', 'screen-type-items', 'npc-reaction-dev'],
  library: [...SCENE_SCREENS, 'course', 'tabs'],
  me: ['streak-detail', 'profile', 'review-session'],
}

const segmentsOf = (pathname: string) =>
  pathname.split('/').filter((piece) => piece !== '' && !(piece.startsWith('(') && piece.endsWith(')')))

export const shouldHideRouterTabBarForPathname = (pathname: string): boolean =>
  HIDING_MODALS.includes(segmentsOf(pathname)[0] ?? '')

export type TabName = 'home' | 'story' | 'library' | 'chat' | 'me'
export type TabBarLook = 'light' | 'dark' | 'hidden'

/** How the bar looks under one tab while the app is on a path. */
export function tabBarLook(tab: TabName, pathname: string): TabBarLook {
  const [first, second = 'index'] = segmentsOf(pathname)
  if (shouldHideRouterTabBarForPathname(pathname)) return 'hidden'
  if (first === tab && FULL_SCREENS[tab]?.includes(second)) return 'hidden'
  if (tab === 'me') return 'light'
  return isTabBarDark(pathname) ? 'dark' : 'light'
}

export function isTabBarDark(pathname: string): boolean {
  const [first, second = 'index'] = segmentsOf(pathname)
  return first === 'chat' || (first === 'story' && !FULL_SCREENS.story?.includes(second))
}

const TABS_WITH_BAR = ['home', 'story', 'library', 'chat', 'me', 'explore']

/** Whether a screen on this path leaves a bar of tabs in view. */
export function hasTabBar(pathname: string): boolean {
  const [first = '', second = 'index'] = segmentsOf(pathname)
  return TABS_WITH_BAR.includes(first) && !FULL_SCREENS[first]?.includes(second)
}

/** Whether the screen on this path stands on a dark ground. */
export const isDarkPath = (pathname: string) =>
  isTabBarDark(pathname) || segmentsOf(pathname).includes('drama')

/** Where the library's back button leads when it was opened from a tab. */
export function getLibraryReturnToHref(firstSegment: string | undefined) {
  switch (firstSegment) {
    case 'home':
    case 'chat':
    case 'me':
      return `/(tabs)/${firstSegment}` as const
    default:
      return '/(tabs)/story' as const
  }
}

export const firstSegmentOf = (pathname: string): string | undefined => segmentsOf(pathname)[0]
