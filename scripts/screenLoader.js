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

  /** Whoever opens home is about to press "Start": its lesson comes while the app still gets ready. */
  const isLessonAhead =
    /^\/(home)?$/.test(location.pathname) &&
    !navigator.connection?.saveData &&
    Object.keys(localStorage).some((key) => key.endsWith('-auth-token'))

  const once = (file, fetch) => {
    asked[file] ??= fetch().catch((error) => {
      delete asked[file]
      throw error
    })
    return asked[file]
  }
  const loadLesson = () =>
    once(lesson.file, () => Promise.all(lesson.base.map(loadPiece)).then(() => load(lesson.file)))
  const loadPiece = (place) =>
    isLessonAhead && lesson.pieces.includes(place)
      ? loadLesson()
      : once(pieces[place], () => load(pieces[place]))
  const loadScript = (path) =>
    isLessonAhead && lesson.scripts.includes(nameOf(path)) ? loadLesson() : load(path)

  /** Before pictures. */
  const hurry = (path) => {
    const link = document.createElement('link')
    Object.assign(link, { rel: 'preload', as: 'script', href: path })
    document.head.append(link)
  }

  const loadScreen = (path) => {
    const own = needs[nameOf(path)] ?? []
    const isAhead = isLessonAhead && lesson.scripts.includes(nameOf(path))
    if (own.length > 0 && !isAhead) {
      for (const place of own) if (!asked[pieces[place]]) hurry(pieces[place])
      hurry(path)
    }
    const screen = Promise.all(own.map(loadPiece)).then(() => loadScript(path))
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
      if (isLessonAhead) fetch(lesson.file, { priority: 'low' }).catch(() => {})
    },
  })
}
