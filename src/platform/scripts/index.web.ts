import { wait, waitAtMost } from '@/core/wait'
import type { Scripts } from './types'

/** What a learner opens first from home, and the layouts around it. */
const FIRST = [/\/(library|story)\/_layout\.tsx$/, /\/lesson-content\.tsx$/, /\/\[episodeId\]\.tsx$/]
/** They open by their address only, mostly from a test. Learners trace letters on `hangul-tracing-dev`: it is none. */
const TEST_TOOLS =
  /\/(qa\/|qa-sandbox|screen-types|screen-type-items|splash-preview|(npc-reaction|mux-video|callkit)-dev)/
/** Between a layout and its screen lies a moment in which nothing opens. */
const QUIET_MS = 200
const HANGING_MS = 15_000

/** The development server makes a screen's script when it is first asked for, which takes its time. */
let hasAll = process.env.NODE_ENV !== 'production'
const onDemand = new Set<() => Promise<unknown>>()
let opening: Promise<unknown> | undefined

async function untilQuiet() {
  while (opening) {
    const seen = opening
    await seen
    await wait(QUIET_MS)
    if (opening === seen) opening = undefined
  }
}

async function fetchScreens() {
  const { ctx } = await import('expo-router/_ctx')
  const screens = ctx.keys().filter((name) => !TEST_TOOLS.test(name))
  const first = FIRST.flatMap((pattern) => screens.filter((name) => pattern.test(name)))
  // One after the other: whatever the learner opens meanwhile finds the line almost free.
  const fetchEach = async (fetches: Iterable<() => unknown>) => {
    for (const fetch of fetches) {
      await untilQuiet()
      await fetch()
    }
  }
  await fetchEach(first.map((name) => () => ctx(name)))
  await fetchEach(onDemand)
  await fetchEach(screens.map((name) => () => ctx(name)))
  await fetchEach(onDemand)
  hasAll = true
  performance.mark('all screens fetched')
}

let running: Promise<void> | undefined

/**
 * A browser may keep the page while another one is shown. What was being fetched has ended by then, and it tells nobody:
 * every later try would go on waiting for it.
 */
function endLostFetches({ persisted }: PageTransitionEvent) {
  if (!persisted) return
  // One that has come is taken out again. Those of the page itself are deferred.
  for (const script of document.querySelectorAll('head > script[src]:not([defer])'))
    script.dispatchEvent(new Event('error'))
}
globalThis.window?.addEventListener('pageshow', endLostFetches)

export const scripts: Scripts = {
  hasAll: () => hasAll,
  opening(screen) {
    opening = Promise.allSettled([opening, waitAtMost(screen, HANGING_MS)])
  },
  fetchAhead: (fetch) => onDemand.add(fetch),
  async fetchAll() {
    if (hasAll) return
    running ??= fetchScreens().finally(() => {
      running = undefined
    })
    await running
  },
  async renew(failure) {
    if (!failure) return
    // Where the browser took a page for a script, the failure doesn't name it.
    const { request = window.location.href } = failure as { request?: string }
    const answer = await fetch(request, { method: 'HEAD' }).catch(() => null)
    const isStartPage = answer?.ok && answer.headers.get('Content-Type')?.startsWith('text/html')
    if (isStartPage || answer?.status === 404) window.location.reload()
  },
}
