/*
 * Compares the addresses that the app can build with the route files on disk, so that a renamed or
 * deleted file fails here and not when a learner opens the screen. Only this direction is checked:
 * a route that nothing links to passes.
 */
import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import {
  buildChatSessionHref,
  buildDramaEpisodeHref,
  buildHomeHref,
  buildLessonContentHref,
  buildReviewSessionHref,
  buildRootStackTargetHref,
  buildStreakShareHref,
  buildVideoSimulationHref,
} from './routerHrefs'
import { libraryPaths, libraryTabPath, mePaths, rootPaths, storyPaths } from './screenPaths'

/**
 * File names become addresses: 'story/index.tsx' gives '/story' and a top 'index.tsx' gives '/'.
 * Layouts and files with a plus sign are no screens and drop out.
 */
const routes = (readdirSync(join(__dirname, '../routes'), { recursive: true }) as string[])
  .filter((file) => /\.tsx$/.test(file) && !/_layout|\+/.test(file))
  .map((file) => `/${file.replace(/\.tsx$/, '').replace(/(^|\/)index$/, '')}`)

const tabs = ['home', 'library', 'me', 'story'] as const
const builders = [
  buildHomeHref(),
  buildVideoSimulationHref({ videoId: 'v' }),
  buildReviewSessionHref(),
  buildChatSessionHref({}),
  buildLessonContentHref({}),
  ...tabs.map((tab) => buildStreakShareHref({ tab })),
  ...(['home', 'library', 'story'] as const).flatMap((tab) => [
    buildDramaEpisodeHref({ tab, dramaId: 'd' }),
    buildDramaEpisodeHref({ tab, dramaId: 'd', episodeId: 'e' }),
  ]),
  ...['EnhancedOnboarding', 'SignupGate', 'QASandbox'].map((target) => buildRootStackTargetHref(target)),
]

test('every address that the app builds has its route', () => {
  const addresses = [
    ...[storyPaths, libraryPaths, mePaths, rootPaths].flatMap((paths) => Object.values<string>(paths)),
    ...['cardlesson', 'voca', 'roleplaying', 'clip'].map(libraryTabPath),
    ...builders.map((href) => (typeof href === 'string' ? href : href.pathname)),
  ]
  // Comparing with an empty list makes a failure print the missing addresses. Dynamic parts must
  // be spelled as in the file name.
  expect(addresses.filter((address) => !routes.includes(address))).toEqual([])
})
