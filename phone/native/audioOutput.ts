import { Platform } from 'react-native'
import { noteFault } from '../harness/faults'

/** What sounds, films and the recogniser share on a phone, and take from each other. */
export type Output = {
  readonly kind: 'sound' | 'film'
  /** Heard: it plays, and is not muted. */
  readonly isHeard: boolean
  readonly name: string
  halt(): void
  goOn(): void
}

const outputs = new Set<Output>()
export const addOutput = (output: Output) => void outputs.add(output)
export const removeOutput = (output: Output) => void outputs.delete(output)
const heard = (kind: Output['kind']) => [...outputs].filter((one) => one.kind === kind && one.isHeard)

export const phoneCall = { isOn: false }

/* iOS: one session for the whole app. */

type Category = 'soloAmbient' | 'playback' | 'playAndRecord'
/** The system's own at the start. The silent switch silences it. */
let category: Category = 'soloAmbient'
let isListening = () => false

/** expo-audio AudioModule.swift:754, expo-video VideoManager.swift:118, the recogniser's ExpoSpeechRecognizer.swift:626 */
export function setCategory(next: Category, by: string) {
  if (Platform.OS !== 'ios') return
  if (isListening() && next !== 'playAndRecord')
    noteFault(`${by} takes the microphone away from the recogniser`)
  category = next
}
export function watchListening(ask: () => boolean) {
  isListening = ask
}

/** AudioModule.swift:828: a tenth of a second after a pause or an end, unless another sound plays. Films don't count. */
export function switchOff(by: string) {
  if (Platform.OS !== 'ios') return
  setTimeout(() => {
    if (heard('sound').length > 0) return
    if (isListening()) noteFault(`${by} switches the sound session off under an open microphone`)
    for (const film of heard('film')) {
      noteFault(`${by} switches the sound session off under a film`)
      film.halt()
    }
  }, 100)
}

/* Android: one focus, which two libraries ask for. Each keeps its own account of who has it. */

const focus = { sounds: false, films: false }

/** AudioFocusManager.kt:33: whoever it is taken from is paused for good. */
export function beginFilm() {
  if (Platform.OS !== 'android' || focus.films) return
  focus.films = true
  focus.sounds = false
  for (const sound of heard('sound')) sound.halt()
}

/** AudioModule.kt:467 asks for it; AudioFocusManager.kt:144 then pauses films that are heard, for good. */
function takeFocus() {
  if (focus.sounds) return
  focus.sounds = true
  const films = heard('film')
  if (films.length > 0) focus.films = false
  for (const film of films) film.halt()
}
/** AudioModule.kt:365 */
export function endSound() {
  if (heard('sound').length === 0) focus.sounds = false
}

export function beginSound(by: string) {
  // AudioModule.swift:212
  if (phoneCall.isOn && Platform.OS === 'ios') throw new Error("Calling the 'play' function has failed")
  if (Platform.OS === 'ios' && category === 'soloAmbient')
    noteFault(`${by} can't be heard on an iPhone whose silent switch is on`)
  if (Platform.OS === 'android') takeFocus()
}

/* Both: the app goes to the background. */

const resting = new Set<Output>()

/** AudioModule.kt:286 and AudioModule.swift:98 remember what they pause; VideoManager.kt:155 and .swift:94 don't. */
export function pauseForBackground() {
  for (const film of heard('film')) film.halt()
  for (const sound of heard('sound')) {
    resting.add(sound)
    sound.halt()
  }
}
/** AudioModule.kt:305, AudioModule.swift:109: whatever the app has said to them meanwhile. */
export function resumeAfterBackground() {
  for (const sound of resting) if (outputs.has(sound)) sound.goOn()
  resting.clear()
}
