import { act, render, screen } from '@testing-library/react'
import '@/core/i18n'
import { players } from '@/platform/audio/fake'
import { getCharacterReactionSoundAsset } from './characterReactionAssets'
import { NpcReactionOverlay, type NpcReactionOverlayProps } from './NpcReactionOverlay'
import type { NpcReactionEvent } from './types'

type PictureProps = { onLoad?: () => void; onError?: () => void }
const mockPictures: PictureProps[] = []

jest.mock('expo-image', () => ({
  Image: Object.assign(
    (props: PictureProps) => {
      if (props.onLoad) mockPictures.push(props)
      return null
    },
    { prefetch: async () => true },
  ),
}))
jest.mock('@/platform/audio', () => require('@/platform/audio/fake'))

let time = 0
const event = (type: NpcReactionEvent['type']): NpcReactionEvent => ({
  type,
  dialogue: '',
  timestamp: ++time,
})
const soundOf = (assetKey: 'correct' | 'incorrect', characterKey = 'min_ji') =>
  getCharacterReactionSoundAsset({ characterKey, assetKey })

function show(activeReaction: NpcReactionEvent | null, props: Partial<NpcReactionOverlayProps> = {}) {
  return (
    <NpcReactionOverlay
      activeReaction={activeReaction}
      comboCount={0}
      config={{ characterKey: 'min_ji', characterName: '', language: 'en' }}
      {...props}
    />
  )
}
/** What was played so far. */
const played = () =>
  players.flatMap((player) => player.calls.filter((call) => call === 'play').map(() => player.source))
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

beforeEach(() => {
  jest.useFakeTimers()
  mockPictures.length = 0
  players.length = 0
})
afterEach(() => jest.useRealTimers())

it('speaks when the picture is there, and only then', async () => {
  render(show(event('correct')))
  await pass(200)
  expect(played()).toEqual([])
  await act(async () => mockPictures.at(-1)?.onLoad?.())
  expect(played()).toEqual([soundOf('correct')])
  expect(screen.getByText('잘했어!')).toBeTruthy()
})

it.each([
  ['cannot be loaded', () => mockPictures.at(-1)?.onError?.()],
  ['is late', () => jest.advanceTimersByTime(400)],
])('does without a picture that %s', async (_, happen) => {
  render(show(event('incorrect')))
  await act(async () => happen())
  expect(played()).toEqual([soundOf('incorrect')])
})

it('says the same thing once, however often the overlay comes back', async () => {
  const reaction = event('correct')
  for (let showing = 0; showing < 2; showing++) {
    const { unmount } = render(show(reaction))
    await pass(400)
    unmount()
  }
  expect(played()).toHaveLength(1)
})

it('gives each reaction its full time', async () => {
  const onReactionComplete = jest.fn()
  const { rerender } = render(show(event('correct'), { onReactionComplete }))
  await pass(1400)
  rerender(show(event('incorrect'), { onReactionComplete }))
  await pass(1999)
  expect(onReactionComplete).not.toHaveBeenCalled()
  await pass(1)
  expect(onReactionComplete).toHaveBeenCalledTimes(1)
})

it('keeps a lasting reaction, in silence', async () => {
  const onReactionComplete = jest.fn()
  render(show(event('teaching_start'), { onReactionComplete, autoDismiss: false, playSound: false }))
  await pass(10_000)
  expect(onReactionComplete).not.toHaveBeenCalled()
  expect(played()).toEqual([])
})
