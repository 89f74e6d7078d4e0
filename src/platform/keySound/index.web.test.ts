import { keySound } from './index.web'

jest.mock('expo-asset', () => ({ Asset: { fromModule: () => ({ uri: 'chime.wav' }) } }))

/** As in Safari on a phone: sound begins only in a press, and a finger that comes down is none yet. */
let isPressed = false
const started = jest.fn()

class SafariContext {
  state = 'suspended'
  private waiting: (() => void)[] = []
  decodeAudioData = async () => ({})
  createBufferSource = () => ({ connect() {}, start: started })
  close = async () => {}
  resume() {
    if (isPressed) this.state = 'running'
    return new Promise<void>((resolve) => {
      this.waiting.push(resolve)
      if (this.state === 'running') for (const tell of this.waiting.splice(0)) tell()
    })
  }
}

test('the first key that is typed sounds as soon as the finger is lifted', async () => {
  Object.assign(globalThis, {
    AudioContext: SafariContext,
    fetch: async () => ({ arrayBuffer: async () => new ArrayBuffer(0) }),
  })
  keySound.open()
  await new Promise((resolve) => setTimeout(resolve))
  keySound.play('chime')
  expect(started).not.toHaveBeenCalled()

  isPressed = true
  window.dispatchEvent(new MouseEvent('click'))
  isPressed = false
  await new Promise((resolve) => setTimeout(resolve))
  expect(started).toHaveBeenCalledTimes(1)
})
