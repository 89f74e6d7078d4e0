import { createAudioPlayer } from './audio/index.web'
import { createFilm } from './film/index.web'

/** As Safari does it: a player sounds by itself once something has been done to it in a press. */
let isPressed = false
const allowed = new WeakSet<HTMLMediaElement>()

beforeAll(() => {
  const { prototype } = HTMLMediaElement
  const muted = new WeakMap<HTMLMediaElement, boolean>()
  Object.defineProperty(prototype, 'muted', {
    get(this: HTMLMediaElement) {
      return muted.get(this) ?? false
    },
    set(this: HTMLMediaElement, next: boolean) {
      muted.set(this, next)
      if (isPressed) allowed.add(this)
    },
  })
  prototype.load = () => {}
  prototype.pause = () => {}
  prototype.play = function () {
    if (this.muted || allowed.has(this)) return Promise.resolve()
    return Promise.reject(new DOMException('', 'NotAllowedError'))
  }
})

function press() {
  isPressed = true
  window.dispatchEvent(new MouseEvent('click'))
  isPressed = false
}

test('after a press, sounds and films are heard that begin by themselves later', async () => {
  const early = { sound: createAudioPlayer('early.mp3'), film: createFilm() }
  void early.film.load('early.mp4')
  await expect(early.sound.play()).rejects.toThrow()
  expect(await early.film.play()).toBe('failed')

  press()
  const later = { sound: createAudioPlayer('later.mp3'), film: createFilm({ muted: true }) }
  void later.film.load('later.mp4')
  later.film.setMuted(false)
  for (const { sound, film } of [early, later]) {
    await expect(sound.play()).resolves.toBeUndefined()
    expect(await film.play()).toBe('played')
  }
})
