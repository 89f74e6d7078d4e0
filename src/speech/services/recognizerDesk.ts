import type { SpeechEvent, SpeechRecognizer, SpeechRequest } from '@/platform/speechRecognition/types'

/** Longest wait for a recogniser that was told to end, and for a turn at it. */
const IDLE_LIMIT_MS = 1500
/** While nobody waits for a turn, a slow network has longer for the last words. */
const LAST_WORDS_LIMIT_MS = 5000
/** Given up, a recogniser hands over its recording at once. */
const ABORT_LIMIT_MS = 300

export class SpeechSessionIdleTimeoutError extends Error {
  name = 'SpeechSessionIdleTimeoutError'
  constructor() {
    super('Speech session did not become idle during startListening')
  }
}

/** "taken": the system has the request. "failed": it never started. After "failed" and "end" nothing follows. */
export type RunEvent = SpeechEvent | { type: 'taken' } | { type: 'failed'; error: unknown }

/** One use of the recogniser. */
export type RecognizerRun = {
  /** The last words are still delivered; `isComplete`: they would change nothing. */
  stop: (isComplete?: boolean) => void
  /** Nothing is delivered any more. */
  abort: () => void
  /** The microphone is closed and the next one may start. */
  over: Promise<void>
}

type Run = {
  request: SpeechRequest
  listener: ((event: RunEvent) => void) | null
  /** Which of the device's events belong to this run: all from its first sign of life on. */
  isHeard: boolean
  isTaken: boolean
  isClosing: boolean
  limit?: ReturnType<typeof setTimeout>
  settle: () => void
}

/**
 * The device has one recogniser, and its events don't say whom they are for. Here everybody takes turns: a run
 * begins when the one before it has ended, hears only its own events, and is closed for certain, whatever the
 * recogniser does.
 */
export function createRecognizerDesk(
  recognizer: SpeechRecognizer,
  /** Awaited before a start. Returns what undoes it. */
  prepareSound: () => Promise<() => void>,
) {
  let holder: Run | null = null
  let release: (() => void) | null = null
  const waiting: Run[] = []

  const tell = (run: Run, event: RunEvent) => run.listener?.(event)
  const setLimit = (run: Run, onLimit: () => void, ms = IDLE_LIMIT_MS) => {
    clearTimeout(run.limit)
    run.limit = setTimeout(onLimit, ms)
  }

  function finish(run: Run, event: RunEvent) {
    clearTimeout(run.limit)
    if (holder === run) {
      holder = null
      release?.()
      release = null
    }
    tell(run, event)
    run.listener = null
    run.settle()
    next()
  }

  function next() {
    const run = holder ? undefined : waiting.shift()
    if (!run) return
    clearTimeout(run.limit)
    holder = run
    void begin(run)
  }

  async function begin(run: Run) {
    try {
      const undo = await prepareSound()
      if (holder !== run) return undo()
      release = undo
      if (run.isClosing) return finish(run, { type: 'end' })
      run.isTaken = true
      await recognizer.start(run.request)
      // Told to end while the system was taking the request: it may have missed that.
      if (holder === run ? run.isClosing : !holder?.isTaken) return recognizer.abort()
      tell(run, { type: 'taken' })
    } catch (error) {
      if (holder === run) finish(run, { type: 'failed', error })
    }
  }

  function close(run: Run, how: 'stop' | 'abort', limitMs = IDLE_LIMIT_MS) {
    if (how === 'abort') run.listener = null
    if (holder !== run) {
      const place = waiting.indexOf(run)
      if (place < 0) return
      waiting.splice(place, 1)
      return finish(run, { type: 'end' })
    }
    if (!run.isClosing) setLimit(run, () => forceEnd(run), limitMs)
    run.isClosing = true
    if (run.isTaken) recognizer[how]()
  }

  function forceEnd(run: Run) {
    setLimit(run, () => finish(run, { type: 'end' }), ABORT_LIMIT_MS)
    recognizer.abort()
  }

  function refuse(run: Run) {
    if (holder?.isClosing) return forceEnd(holder)
    waiting.splice(waiting.indexOf(run), 1)
    finish(run, { type: 'failed', error: new SpeechSessionIdleTimeoutError() })
  }

  recognizer.on((event) => {
    const isSignOfLife = event.type === 'start' || event.type === 'audiostart'
    if (!holder?.isTaken) {
      if (isSignOfLife) recognizer.abort()
      return
    }
    const run = holder
    if (isSignOfLife) {
      run.isHeard = true
      if (run.isClosing) recognizer.abort()
    }
    if (event.type === 'error' && (run.isHeard || event.code !== 'aborted')) {
      // The end follows by itself, or is made to.
      run.isHeard = true
      run.isClosing = true
      setLimit(run, () => forceEnd(run))
    }
    if (event.type === 'end') {
      // Unasked for, it may be that of an earlier run that was given up: then this one still listens.
      if (run.isHeard && !run.isClosing) recognizer.abort()
      if (run.isHeard || run.isClosing) finish(run, event)
    } else if (run.isHeard) tell(run, event)
  })

  return {
    isAvailable(): boolean {
      try {
        return recognizer.isAvailable()
      } catch {
        return false
      }
    },
    open(request: SpeechRequest, listener: (event: RunEvent) => void): RecognizerRun {
      let settle = () => {}
      const over = new Promise<void>((resolve) => {
        settle = resolve
      })
      const run: Run = { request, listener, isHeard: false, isTaken: false, isClosing: false, settle }
      waiting.push(run)
      setLimit(run, () => refuse(run))
      next()
      return {
        over,
        stop: (isComplete) => close(run, 'stop', isComplete ? IDLE_LIMIT_MS : LAST_WORDS_LIMIT_MS),
        abort: () => close(run, 'abort'),
      }
    },
  }
}

export type RecognizerDesk = ReturnType<typeof createRecognizerDesk>
