import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { act, fireEvent, render, screen } from '@testing-library/react'
import { captureEvent } from '@/core/usePostHogCapture'
import { films, media } from '@/platform/film/fake'
import { getClipFilmUrl } from '@/platform/hostedClip/addresses'
import { ClipPlayer } from './ClipPlayer'

jest.mock('@/platform/film', () => require('@/platform/film/fake'))
jest.mock('@/core/usePostHogCapture')
jest.mock('@/ui/Image', () => ({ Image: () => null }))
jest.mock('@/speech/PronunciationAssessmentModal', () => ({}))

const lines = [
  { text: '하나', startTime: 0, endTime: 2 },
  { text: '둘', startTime: 2, endTime: 8 },
]
const film = () => films.at(-1)!
const events = () => jest.mocked(captureEvent).mock.calls

/** The clock and the film go on together. */
async function pass(ms: number) {
  for (let passed = 0; passed < ms; passed += 50) {
    await act(async () => {
      film().advance(0.05)
      await jest.advanceTimersByTimeAsync(50)
    })
  }
}

async function show(videoId: string, playbackRate = 1) {
  render(
    <QueryClientProvider client={new QueryClient()}>
      <ClipPlayer {...{ videoId, lines, playbackRate }} width={390} height={800} visible playing />
    </QueryClientProvider>,
  )
  await pass(100)
}

beforeEach(() => {
  jest.useFakeTimers()
  jest.mocked(captureEvent).mockClear()
})
afterEach(() => jest.useRealTimers())

test.each([
  ['one tap', ['backward'], 'video_playback:player_toggle', { playback_action: 'pause' }],
  ['two on the right', ['forward', 'forward'], 'video_playback:player_seek_forward', { to_time: 2 }],
  [
    'the middle, then the left',
    ['center', 'backward'],
    'video_playback:player_seek_backward',
    { to_time: 0 },
  ],
])('%s is one event', async (_name, zones, event, properties) => {
  await show('a')
  for (const zone of zones) {
    const click = new MouseEvent('click', { bubbles: true })
    fireEvent(
      screen.getByTestId(`clip-zone-${zone}`),
      Object.defineProperty(click, 'timeStamp', { value: Date.now() }),
    )
    await pass(150)
  }
  await pass(400)
  expect(events()).toEqual([
    [event, expect.objectContaining({ video_id: 'a', $screen_name: 'Video', ...properties })],
  ])
  expect(film().state().isPlaying).toBe(zones.length === 2)
})

test('at half speed a long passage is heard to its end', async () => {
  await show('a', 0.5)
  await pass(4100)
  fireEvent.click(screen.getByText('둘'))
  await pass(13_000)
  expect(film().state()).toMatchObject({ isPlaying: false, currentTime: expect.closeTo(7.96, 1) })
})

test('a player that never gets ready says so, and can be tried again', async () => {
  media.set(getClipFilmUrl('slow'), 'hangs')
  await show('slow')
  await act(() => jest.advanceTimersByTimeAsync(12_000))
  media.clear()
  fireEvent.click(screen.getByTestId('btn-clip-retry'))
  await pass(100)
  expect(film().state().isPlaying).toBe(true)
})

test('a clip that the system stops offers to go on, with one touch', async () => {
  await show('a')
  await pass(1000)
  act(() => film().pause())
  await pass(500)
  fireEvent.click(screen.getByTestId('btn-clip-start'))
  await pass(100)
  expect(film().state().isPlaying).toBe(true)
  expect(screen.queryByTestId('btn-clip-start')).toBeNull()
})
