/**
 * The device's recogniser of speech. There is one for the whole device, and it tells everybody everything:
 * only `src/speech` drives it.
 *
 * **Speaking without a microphone.** Outside production a browser can be given a script in place of the real
 * recogniser. Set it before the page loads, or at any time before an attempt:
 *
 *   window.speechScript = 'right'            // says the sentence, word by word
 *   localStorage.speechScript = 'nearly'     // the same by hand, for every page of this browser
 *
 * "right", "nearly" (one word is missing, the next attempt is right), "wrong" (another sentence), "silent",
 * "missing" (there is no recogniser at all), or a list of events with the milliseconds since the start:
 *
 *   window.speechScript = [
 *     { at: 0, event: { type: 'start' } },
 *     { at: 400, event: { type: 'result', transcript: '안녕', isFinal: false } },
 *   ]
 *
 * A script also answers for the microphone permission: "granted". What a list leaves out (the last events after
 * a stop) is added.
 */
export type SpeechRequest = {
  /** "ko-KR" */
  lang: string
  /** Keep listening after a final result. */
  continuous: boolean
  /** What is likely to be said: the sentence, then its words. */
  contextualStrings: string[]
  /** A single syllable is expected. */
  isShortAnswer: boolean
  /** Keep the sound as a file. */
  persist: boolean
}

export type SpeechEvent =
  /** The recogniser listens. Some tell "audiostart" alone. */
  | { type: 'start' }
  | { type: 'audiostart' }
  /** Interim results replace each other; each final one stands for itself. */
  | { type: 'result'; transcript: string; isFinal: boolean }
  /** 0 and below is silence, 6 is loud. */
  | { type: 'volumechange'; value: number }
  /** Comes before "end". */
  | { type: 'audioend'; uri: string | null }
  /**
   * Codes: aborted, no-speech, speech-timeout, network, language-not-supported, audio-capture, busy,
   * service-not-allowed, not-allowed, interrupted, client, unknown.
   */
  | { type: 'error'; code: string; message: string }
  | { type: 'end' }

export interface SpeechRecognizer {
  /** May throw. */
  isAvailable(): boolean
  /** Settles when the system has taken the request, which is before it listens. */
  start(request: SpeechRequest): Promise<void>
  /** Delivers what was heard last, then ends. */
  stop(): void
  /** Ends at once. */
  abort(): void
  /** Returns the way to stop listening. */
  on(listener: (event: SpeechEvent) => void): () => void
}

export type TimedSpeechEvent = { at: number; event: SpeechEvent }
export type SpeechScript = 'right' | 'nearly' | 'wrong' | 'silent' | 'missing' | TimedSpeechEvent[]
