import { createAudioPlayer, type FakeAudioPlayer } from '@/platform/audio/fake'
import { replaceAndPlayAudioPlayer, seekAndPlayAudioPlayer } from './safeAudioPlayer'

const newPlayer = () => createAudioPlayer() as FakeAudioPlayer
const common = { loggerContext: 'test', source: 'a.mp3' }

test('a refused start is tried once more when the caller gives a delay', async () => {
  const player = newPlayer()
  player.refusals = 1
  expect(await seekAndPlayAudioPlayer({ ...common, player, position: 0, playRetryDelayMs: 1 })).toBe('played')
  player.refusals = 1
  expect(await seekAndPlayAudioPlayer({ ...common, player, position: 0 })).toBe('failed')
})

test('a released player fails without throwing', async () => {
  const player = newPlayer()
  player.release()
  expect(await replaceAndPlayAudioPlayer({ ...common, player })).toBe('failed')
})

/** A request that nobody wants any more after the given number of questions ends without touching the player. */
test.each([
  [0, []],
  [1, []],
  [2, ['pause']],
  [3, ['pause', 'replace']],
  [4, ['pause', 'replace']],
])('cancelled after %i questions: skipped after %j', async (questions, calls) => {
  const player = newPlayer()
  let asked = 0
  const shouldContinue = () => {
    asked += 1
    return asked <= questions
  }
  const request = { ...common, player, pauseBeforeReplace: true, shouldContinue }
  expect(await replaceAndPlayAudioPlayer(request)).toBe('skipped')
  expect(player.calls.filter((call) => call !== 'play')).toEqual(calls)
  expect(player.calls).not.toContain('play')
})

test('plays from the start, or from where the new sound stands', async () => {
  const player = newPlayer()
  await replaceAndPlayAudioPlayer({ ...common, player })
  await replaceAndPlayAudioPlayer({ ...common, player, seekPosition: null })
  expect(player.calls).toEqual(['replace', 'seek 0', 'play', 'replace', 'play'])
})
