import type { KeySound, KeySoundName } from './types'

/** Records what would be heard. */
export function createFakeKeySound(): KeySound & { played: KeySoundName[]; openCount: number } {
  const fake = {
    played: [] as KeySoundName[],
    openCount: 0,
    open() {
      fake.openCount += 1
      return () => {
        fake.openCount -= 1
      }
    },
    play(name: KeySoundName) {
      fake.played.push(name)
    },
  }
  return fake
}
