import type { SpeechEvent, SpeechRecognizer, SpeechRequest, SpeechScript, TimedSpeechEvent } from './types'

const WORD_MS = 320
const LAST_WORDS_MS = 60
const OTHER_SENTENCE = ['오늘', '날씨가', '좋네요']

/** What the script lets the learner say. */
function getWords(script: SpeechScript, { contextualStrings }: SpeechRequest, attempt: number): string[] {
  if (script === 'silent') return []
  if (script === 'wrong') return OTHER_SENTENCE
  const [sentence = '', ...words] = contextualStrings
  const spoken = sentence.includes(' ') ? sentence.split(/\s+/) : [sentence, ...words]
  return script === 'nearly' && attempt % 2 === 1 ? spoken.slice(0, Math.floor(spoken.length / 2)) : spoken
}

function writeEvents(words: string[]): TimedSpeechEvent[] {
  const voice = Array.from({ length: words.length * 4 }, (_, index) => ({
    at: 200 + index * 80,
    event: { type: 'volumechange', value: 2 + 2 * Math.sin(index * 1.7) } as const,
  }))
  const results = words.map((_, index) => ({
    at: 120 + (index + 1) * WORD_MS,
    event: { type: 'result', transcript: words.slice(0, index + 1).join(' '), isFinal: false } as const,
  }))
  return [
    { at: 60, event: { type: 'start' } },
    { at: 80, event: { type: 'audiostart' } },
    ...voice,
    ...results,
    { at: 200 + words.length * WORD_MS, event: { type: 'volumechange', value: 0 } },
  ]
}

/**
 * Plays lists of timed events. `getScript` is asked at every start; null: there is no recogniser. `record` gives
 * what stands in for the learner's voice.
 */
export function createScriptedRecognizer(
  getScript: () => SpeechScript | null,
  record: () => string | null = () => null,
): SpeechRecognizer {
  const listeners = new Set<(event: SpeechEvent) => void>()
  const timers = new Set<ReturnType<typeof setTimeout>>()
  let attempts = 0
  let isRunning = false
  let interim = ''

  const tell = (event: SpeechEvent) => {
    if (event.type === 'result') interim = event.isFinal ? '' : event.transcript
    if (event.type === 'end') finish()
    for (const listener of [...listeners]) listener(event)
  }
  const later = (ms: number, step: () => void) => {
    const timer = setTimeout(() => {
      timers.delete(timer)
      step()
    }, ms)
    timers.add(timer)
  }
  const finish = () => {
    isRunning = false
    for (const timer of timers) clearTimeout(timer)
    timers.clear()
  }
  const isThere = () => {
    const script = getScript()
    return script !== null && script !== 'missing'
  }

  return {
    isAvailable: isThere,
    async start(request) {
      const script = getScript()
      if (!isThere() || !script) throw new Error('Speech recognizer is unavailable')
      finish()
      isRunning = true
      interim = ''
      attempts += 1
      const events = Array.isArray(script) ? script : writeEvents(getWords(script, request, attempts))
      for (const { at, event } of events) later(at, () => tell(event))
    },
    stop() {
      if (!isRunning) return
      const lastWords = interim
      finish()
      isRunning = true
      later(LAST_WORDS_MS, () => {
        if (lastWords) tell({ type: 'result', transcript: lastWords, isFinal: true })
        tell({ type: 'audioend', uri: record() })
        tell({ type: 'end' })
      })
    },
    abort() {
      if (!isRunning) return
      finish()
      isRunning = true
      later(0, () => tell({ type: 'end' }))
    },
    on(listener) {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
  }
}
