import { speechRecognizer } from './index.web'
import type { SpeechEvent } from './types'

let openMicrophones = 0
jest.mock('@/platform/audioRecording/captureMicrophone', () => ({
  captureMicrophone: async () => {
    openMicrophones += 1
    return {
      finish() {
        openMicrophones -= 1
        return null
      },
    }
  },
}))

/** A browser's recogniser that never tells its end unless it is asked to stop. */
class Recognition {
  onstart = () => {}
  onend = () => {}
  start() {
    this.onstart()
  }
  stop() {
    this.onend()
  }
  abort() {}
}

const request = {
  lang: 'ko-KR',
  continuous: true,
  contextualStrings: [],
  isShortAnswer: false,
  persist: true,
}

test('the microphone beside the recogniser is closed, however the attempt ends', async () => {
  Object.assign(globalThis, { webkitSpeechRecognition: Recognition })
  const heard: SpeechEvent['type'][] = []
  speechRecognizer.on((event) => heard.push(event.type))
  const start = async () => {
    await speechRecognizer.start(request)
    await null
  }

  await start()
  expect(openMicrophones).toBe(1)
  speechRecognizer.stop()
  expect(openMicrophones).toBe(0)
  expect(heard).toEqual(['start', 'audioend', 'end'])

  await start()
  speechRecognizer.abort()
  expect(openMicrophones).toBe(0)

  // Aborted before the browser has opened it.
  await speechRecognizer.start(request)
  speechRecognizer.abort()
  await null
  await null
  expect(openMicrophones).toBe(0)
})
