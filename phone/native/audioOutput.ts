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

const isAndroid = Platform.OS === 'android'
const outputs = new Set<Output>()
export const addOutput = (output: Output) => void outputs.add(output)
export const removeOutput = (output: Output) => {
  outputs.delete(output)
  resting.delete(output)
}
const heard = (kind: Output['kind']) => [...outputs].filter((one) => one.kind === kind && one.isHeard)
const halt = (kind: Output['kind']) => {
  for (const one of heard(kind)) one.halt()
}

/** Sounds that the library has paused by itself, and means to go on with. */
const resting = new Set<Output>()
function rest() {
  for (const sound of heard('sound')) {
    resting.add(sound)
    sound.halt()
  }
}
function goOn() {
  for (const sound of resting) sound.goOn()
  resting.clear()
}
/** AudioModule.kt:680 forgets it with a pause of the app's own; AudioModule.swift:262 doesn't. */
export const forgetRest = (sound: Output) => isAndroid && resting.delete(sound)

let isAway = false

/** Players that keep the output while they live: AudioModule.kt:319, AudioModule.swift:971. */
const keepers = new Set<Output>()

/* iOS: one session for the whole app. */

type Category = 'soloAmbient' | 'playback' | 'playAndRecord'
/** The system's own at the start. The silent switch silences it. */
let category: Category = 'soloAmbient'
let isListening = () => false

/** expo-audio AudioModule.swift:846, the recogniser's ExpoSpeechRecognizer.swift:625 */
export function setCategory(next: Category, by: string) {
  if (isAndroid) return
  if (isListening() && next !== 'playAndRecord')
    noteFault(`${by} takes the microphone away from the recogniser`)
  category = next
}
/** AudioSessionPolicy.swift:43: films leave a session that records as it is. */
export function setFilmCategory() {
  if (category !== 'playAndRecord') category = 'playback'
}
export function watchListening(ask: () => boolean) {
  isListening = ask
}

/**
 * AudioModule.swift:959: a tenth of a second after a pause, an end, or the release of the last keeper, unless another
 * sound plays. Films don't count.
 */
export function switchOff(by: string) {
  if (isAndroid) return
  setTimeout(() => {
    if (keepers.size > 0 || heard('sound').length > 0) return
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
  if (!isAndroid || focus.films) return
  focus.films = true
  focus.sounds = false
  resting.clear()
  halt('sound')
}

/** AudioModule.kt:223; AudioFocusManager.kt:144 then pauses films that are heard, for good. */
function askForFocus(): 'granted' | 'delayed' | 'refused' {
  if (focus.sounds) return 'granted'
  // From Android 15 on the system gives it to nobody in the background.
  if (isAway) return 'refused'
  if (phoneCall.isOn) return 'delayed'
  focus.sounds = true
  if (heard('film').length > 0) focus.films = false
  halt('film')
  return 'granted'
}
/** AudioModule.kt:187 */
export function endSound() {
  if (keepers.size === 0 && heard('sound').length === 0) focus.sounds = false
}

/** AudioModule.kt:298, AudioModule.swift:227: whoever may not start now isn't told. */
export function beginSound(sound: Output, keepsOutput: boolean): boolean {
  if (!isAndroid) {
    if (category === 'soloAmbient')
      noteFault(`${sound.name} can't be heard on an iPhone whose silent switch is on`)
    if (keepsOutput) keepers.add(sound)
    return !phoneCall.isOn && !isAway
  }
  const answer = askForFocus()
  if (answer === 'refused') return false
  if (keepsOutput) keepers.add(sound)
  if (answer === 'delayed') resting.add(sound)
  return answer === 'granted'
}

/** AudioModule.kt:325, AudioModule.swift:975 */
export function dropKeeper(sound: Output) {
  if (keepers.delete(sound)) switchOff(`The release of "${sound.name}"`)
  endSound()
}

/* Both: somebody else needs the output, and the app stays in front. */

/** The system pauses all that is heard. With the end of the call the sounds go on by themselves, the films don't. */
export const phoneCall = {
  isOn: false,
  begin() {
    phoneCall.isOn = true
    Object.assign(focus, { sounds: false, films: false })
    rest()
    halt('film')
  },
  end() {
    phoneCall.isOn = false
    focus.sounds = resting.size > 0
    goOn()
  },
}

/** AudioModule.swift:716, and `setHandleAudioBecomingNoisy` of Android's player: nothing goes on by itself. */
export function pullOutEarphones() {
  halt('sound')
  halt('film')
}

/* Both: the app goes to the background. */

/** AudioModule.kt:478 and AudioModule.swift:109 remember what they pause; VideoManager.kt:155 and .swift:84 don't. */
export function pauseForBackground() {
  isAway = true
  if (keepers.size === 0) focus.sounds = false
  halt('film')
  rest()
}
/** AudioModule.kt:497, AudioModule.swift:120: on iOS whatever the app has said to them meanwhile. */
export function resumeAfterBackground() {
  isAway = false
  if (resting.size === 0) return
  if (isAndroid && askForFocus() !== 'granted') return
  goOn()
}
