import type { Page } from '@playwright/test'
import type { Stack } from './randomWalk'

export type Control = { name: string; x: number; y: number }

type Watched = {
  /** What sounds, and "microphone" while the app listens. */
  running(): string[]
  /** What a finger can reach. */
  controls(): Control[]
  screens(): Stack | undefined
  /** Since the last look, the longest time in which a page showed nothing, not even a sign of waiting. */
  blank(): { ms: number; at: string }
  /** Goes back as soon as a screen has opened over the one in front, and has its address; false if none does. */
  backWhenOpened(limitMs: number): Promise<boolean>
}

/** Runs in the page, before the app. */
function watch() {
  if (location.protocol !== 'http:') return
  const media = new Set<HTMLMediaElement>()
  const { play } = HTMLMediaElement.prototype
  HTMLMediaElement.prototype.play = function () {
    media.add(this)
    return play.call(this)
  }
  const listening = new Set<object>()
  /** Hears nothing, for as long as nobody stops it. */
  class SpeechRecognition {
    onstart = () => {}
    onend = () => {}
    start() {
      listening.add(this)
      setTimeout(() => this.onstart())
    }
    stop() {
      if (listening.delete(this)) setTimeout(() => this.onend())
    }
    abort = this.stop
  }

  type Container = { getRootState?: () => Stack }
  type Fiber = { memoizedProps?: { value?: Container }; child?: Fiber; sibling?: Fiber }
  let root: { current: Fiber } | undefined
  let container: Container | undefined
  let onDrawn = () => {}
  function findContainer(): Container | undefined {
    const fibers = [root?.current]
    while (fibers.length > 0) {
      const fiber = fibers.pop()
      if (fiber?.memoizedProps?.value?.getRootState) return fiber.memoizedProps.value
      if (fiber) fibers.push(fiber.sibling, fiber.child)
    }
    return undefined
  }
  function screens() {
    container ??= findContainer()
    return container?.getRootState?.()
  }
  const keysOf = (stack: Stack | undefined): string[] =>
    stack?.routes.flatMap(({ key, state }) => [key, ...keysOf(state)]) ?? []
  const keyInFront = (stack = screens()): string | undefined => {
    const screen = stack?.routes[stack.index ?? stack.routes.length - 1]
    return screen && (screen.state ? keyInFront(screen.state) : screen.key)
  }

  /** The bar of tabs stays, whatever comes. */
  const BAR = '[data-testid^="tab-"], [role=tablist]'
  function showsSomething(element: Element) {
    const isDrawn =
      /^(img|svg|video|canvas)$/i.test(element.tagName) ||
      element.role === 'progressbar' ||
      [...element.childNodes].some((node) => node.nodeType === 3 && node.textContent?.trim())
    if (!isDrawn || element.closest(BAR)) return false
    const { left, top, right, bottom } = element.getBoundingClientRect()
    const isInside = right > 0 && bottom > 0 && left < innerWidth && top < innerHeight
    return isInside && element.checkVisibility({ opacityProperty: true, visibilityProperty: true })
  }
  let blankSince: number | undefined
  let longest = { ms: 0, at: '' }
  setInterval(() => {
    const now = performance.now()
    blankSince = [...document.querySelectorAll('body *')].some(showsSomething)
      ? undefined
      : (blankSince ?? now)
    const ms = now - (blankSince ?? now)
    if (ms > longest.ms) longest = { ms, at: location.pathname }
  }, 200)

  const watched: Watched = {
    running: () => [
      ...[...media]
        .filter((one) => !one.paused && !one.ended && !one.muted && one.currentSrc)
        .map((one) => one.currentSrc),
      ...(listening.size > 0 ? ['microphone'] : []),
    ],
    controls: () =>
      [...document.querySelectorAll<HTMLElement>('button, [tabindex="0"], [role=tab], [role=radio]')].flatMap(
        (control) => {
          const { left, top, width, height } = control.getBoundingClientRect()
          const [x, y] = [left + width / 2, top + height / 2]
          const isReached = control.contains(document.elementFromPoint(x, y))
          if (control.getAttribute('aria-disabled') === 'true' || !isReached) return []
          const name = control.dataset.testid || control.ariaLabel || (control.textContent ?? '').slice(0, 30)
          return { name, x, y }
        },
      ),
    screens,
    blank() {
      const seen = longest
      longest = { ms: 0, at: '' }
      return seen
    },
    backWhenOpened: (limitMs) =>
      new Promise((resolve) => {
        const before = keyInFront()
        const entry = history.state?.id
        // A step back that is still under way when the new entry comes becomes two. No finger is as quick.
        const goBack = (patience = 50) =>
          patience > 0 && history.state?.id === entry ? setTimeout(goBack, 4, patience - 1) : history.back()
        const end = (hasOpened: boolean) => {
          clearTimeout(timer)
          onDrawn = () => {}
          if (hasOpened) setTimeout(goBack)
          resolve(hasOpened)
        }
        const timer = setTimeout(() => end(false), limitMs)
        onDrawn = () => {
          if (keyInFront() !== before) end(before !== undefined && keysOf(screens()).includes(before))
        }
      }),
  }
  Object.assign(window, {
    SpeechRecognition,
    watched,
    open: () => null,
    // How React tells its tools what it has drawn.
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberUnmount() {},
      onCommitFiberRoot(_: number, drawn: typeof root) {
        root = drawn
        onDrawn()
      },
    },
  })
}

/** From the next load on, tells what goes on in the page. Undefined while the page is changing. */
export async function watchPage(page: Page) {
  await page.addInitScript(watch)
  return <Question extends keyof Watched>(question: Question, ...given: Parameters<Watched[Question]>) =>
    page
      .evaluate<Awaited<ReturnType<Watched[Question]>>>(`window.watched?.${question}(${given.join()})`)
      .catch(() => undefined)
}
