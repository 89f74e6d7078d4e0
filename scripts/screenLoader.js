/**
 * Stands in every page, before the app: fetches a screen's scripts when it opens, and ahead what a learner opens next.
 * `splitStartScript.mts` makes the scripts. A module can't be used before those that it leads to are there, so a
 * script runs only after the pieces that it needs.
 */
export function loadScreens({ pieces, needs, screens, lesson }) {
  /** Between the scripts of a layout and those of its screen lies a moment in which nothing is loaded. */
  const QUIET_MS = 150
  const HANGING_MS = 15_000
  /** The bundler's own way to load a script. */
  let load
  /** Ends when no screen is on its way. */
  let busy
  const asked = {}
  const nameOf = (path) => path.slice(-35)
  const wait = (ms) => new Promise((resolve) => setTimeout(resolve, ms))

  const isSignedIn = () => {
    try {
      return Object.keys(localStorage).some((key) => key.endsWith('-auth-token'))
    } catch {
      // The browser may keep its store closed.
      return false
    }
  }
  /** Whoever opens home is about to press "Start": its lesson comes while the app still gets ready. */
  const isLessonAhead =
    /^\/(home)?$/.test(location.pathname) && !navigator.connection?.saveData && isSignedIn()

  const once = (file, fetch) => {
    asked[file] ??= fetch().catch((error) => {
      delete asked[file]
      throw error
    })
    return asked[file]
  }
  const loadLesson = () =>
    once(lesson.file, () => Promise.all(lesson.base.map(loadPiece)).then(() => load(lesson.file)))
  const hasPiece = (place) => isLessonAhead && lesson.pieces.includes(place)
  const hasScript = (path) => isLessonAhead && lesson.scripts.includes(nameOf(path))
  const loadPiece = (place) =>
    hasPiece(place) ? loadLesson() : once(pieces[place], () => load(pieces[place]))

  /** Comes before pictures, unless it has a low priority. */
  const fetchNow = (path, fetchPriority = 'auto') => {
    const link = document.createElement('link')
    Object.assign(link, { rel: 'preload', as: 'script', href: path, fetchPriority })
    document.head.append(link)
  }

  const loadScreen = (path) => {
    const own = needs[nameOf(path)] ?? []
    for (const place of own) if (!hasPiece(place) && !asked[pieces[place]]) fetchNow(pieces[place])
    if (own.length > 0 && !hasScript(path)) fetchNow(path)
    const screen = Promise.all(own.map(loadPiece)).then(() => (hasScript(path) ? loadLesson() : load(path)))
    busy = Promise.race([Promise.allSettled([busy, screen]), wait(HANGING_MS)])
    return screen
  }

  /** One piece after the other, each only when no screen is on its way. */
  window.__fetchAllScreens = async () => {
    let seen
    do {
      seen = busy
      await seen
      await wait(QUIET_MS)
    } while (seen !== busy)
    // The last piece is that of the test tools.
    for (let place = 0; place < pieces.length - 1; place += 1) {
      await busy
      await loadPiece(place)
    }
    await load(screens)
  }

  Object.defineProperty(window, '__loadBundleAsync', {
    get: () => load && loadScreen,
    set(own) {
      load = own
      // The app's first scripts have just arrived, and the line is free while they run.
      if (isLessonAhead) fetchNow(lesson.file, 'low')
    },
  })
}
