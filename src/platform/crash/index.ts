import { loadLibrary } from './loadLibrary'
import type { Breadcrumb, CrashReporter, CrashScope, Library } from './types'
import { withoutQuery } from './withoutQuery'

type Entry = { breadcrumb: Breadcrumb } | { report: Error | string; scope: CrashScope }

/** What happens before the library is there waits here, newest last. */
const MAX_WAITING = 100
let waiting: Entry[] | undefined = []
let library: Library | undefined
let isPrinting = false

/**
 * Takes the library's place while the app is being developed. What was caught is a warning there: the framework
 * covers the screen for each error.
 */
function print(entry: Entry) {
  const [level, ...parts] =
    'breadcrumb' in entry
      ? ([
          entry.breadcrumb.level,
          entry.breadcrumb.category,
          entry.breadcrumb.message,
          entry.breadcrumb.data,
        ] as const)
      : (['warning', entry.scope.service, entry.report, entry.scope.details] as const)
  // biome-ignore lint/suspicious/noConsole: only in development
  console[level === 'warning' ? 'warn' : level](...parts)
}

function hand(entry: Entry) {
  if (isPrinting) print(entry)
  else if (library) deliver(library, entry)
  else if (waiting) {
    waiting.push(entry)
    if (waiting.length > MAX_WAITING) waiting.shift()
  }
}

function deliver(to: Library, entry: Entry) {
  if ('breadcrumb' in entry) {
    to.addBreadcrumb(entry.breadcrumb)
    return
  }
  to.withScope((scope) => {
    scope.setTags({ ...entry.scope.tags, service: entry.scope.service })
    if (entry.scope.details) scope.setContext('details', entry.scope.details)
    if (typeof entry.report === 'string') to.captureMessage(entry.report, 'warning')
    else to.captureException(entry.report)
  })
}

export const crash: CrashReporter = {
  async start({ dsn, enabled, environment }) {
    if (!dsn || !enabled) {
      isPrinting = environment === 'development'
      if (isPrinting) for (const entry of waiting ?? []) print(entry)
      waiting = undefined
      return
    }
    if (library) return
    try {
      const loading = loadLibrary()
      const loaded = loading instanceof Promise ? await loading : loading
      loaded.init({
        dsn,
        environment,
        // The address and the device's name tell one learner's reports from another's. Texts are never recorded.
        sendDefaultPii: true,
        beforeBreadcrumb: withoutQuery,
        replaysSessionSampleRate: 0.1,
        replaysOnErrorSampleRate: 1,
        enableLogs: true,
        integrations: [
          loaded.mobileReplayIntegration({ maskAllText: true, maskAllImages: false }),
          loaded.feedbackIntegration(),
        ],
      })
      library = loaded
      const entries = waiting ?? []
      waiting = undefined
      for (const entry of entries) deliver(loaded, entry)
    } catch {
      waiting = undefined
    }
  },
  wrapRoot: (Root) => (library ? library.wrap(Root) : Root),
  breadcrumb: (breadcrumb) => hand({ breadcrumb }),
  captureError: (report, scope) => hand({ report, scope }),
  captureMessage: (report, scope) => hand({ report, scope }),
}
