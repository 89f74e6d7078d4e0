import { act, fireEvent, render, screen } from '@testing-library/react'
import { Text } from 'react-native'
import { updates } from '@/platform/updates'
import { ErrorBoundary } from './ErrorBoundary'

jest.mock('@/platform/updates', () => ({ updates: { enabled: false, restart: jest.fn() } }))

let isBroken = true
function Screen() {
  if (isBroken) throw new Error('broken')
  return <Text>Fine again</Text>
}

beforeEach(() => {
  isBroken = true
  jest.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => jest.restoreAllMocks())

test('one press starts one restart', async () => {
  jest.mocked(updates.restart).mockReturnValue(new Promise(() => {}))
  render(
    <ErrorBoundary>
      <Screen />
    </ErrorBoundary>,
  )
  const button = screen.getByTestId('btn-reload-app')
  fireEvent.click(button)
  fireEvent.click(button)
  await screen.findByText('Reloading...')
  expect(updates.restart).toHaveBeenCalledTimes(1)
})

test('where the app cannot restart it is mounted anew', async () => {
  jest.mocked(updates.restart).mockRejectedValue(new Error('not available'))
  render(
    <ErrorBoundary>
      <Screen />
    </ErrorBoundary>,
  )
  isBroken = false
  await act(async () => fireEvent.click(screen.getByTestId('btn-reload-app')))
  screen.getByText('Fine again')
})
