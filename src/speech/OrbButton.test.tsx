import { act, fireEvent, render, screen } from '@testing-library/react'
import { OrbButton } from './OrbButton'
import '@/core/i18n'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test.each([
  [200, []],
  [400, ['start', 'stop']],
])('held for %s ms', async (ms, expected) => {
  const calls: string[] = []
  render(
    <OrbButton
      isRecording={false}
      onStart={() => void calls.push('start')}
      onStop={() => void calls.push('stop')}
      testID="orb"
    />,
  )
  const orb = screen.getByTestId('orb')
  fireEvent.mouseDown(orb, { button: 0, buttons: 1 })
  await act(() => jest.advanceTimersByTimeAsync(ms))
  fireEvent.mouseUp(orb)
  await act(() => jest.advanceTimersByTimeAsync(500))
  expect(calls).toEqual(expected)
})
