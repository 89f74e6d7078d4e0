import { act, fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { Text } from 'react-native'
import type { OpenModalRoute } from '@/navigation/modalRouteOpeners'
import type { ModalRoutePayload } from '@/navigation/modalRoutePayload'
import { registerRoutePayload } from '@/navigation/routePayloadRegistry'
import { useModalRoute } from '@/navigation/useModalRoute'
import { createModalRoute } from './createModalRoute'

const mockRouter = { params: {} as Record<string, string>, leave: jest.fn(), isFocused: true }
jest.mock('expo-router', () => ({
  useRouter: () => mockRouter,
  useLocalSearchParams: () => mockRouter.params,
  useIsFocused: () => mockRouter.isFocused,
  router: {},
}))
jest.mock('./useLeaveRoute', () => ({ useLeaveRoute: () => mockRouter.leave }))

interface ContentProps {
  label: string
  onKeep: () => void
  onQuit: (reason: string) => void
}

const Content = ({ label, onKeep, onQuit }: ContentProps) => (
  <>
    <Text>{label}</Text>
    <Text onPress={onKeep}>keep</Text>
    <Text onPress={() => onQuit('bored')}>quit</Text>
  </>
)

const ModalRoute = createModalRoute(Content, {
  immediate: ['onKeep'],
  deferred: ['onQuit'],
  withArgument: ['onQuit'],
})

/** A screen with its modal, and the route that the modal opened. */
function App({ onAnswer }: { onAnswer: (answer: string) => void }) {
  const [visible, setVisible] = useState(true)
  const [clicks, setClicks] = useState(0)
  const [isRouteOpen, setRouteOpen] = useState(false)
  mockRouter.leave.mockImplementation(() => setRouteOpen(false))
  const [open] = useState<OpenModalRoute>(() => (payload: ModalRoutePayload) => {
    mockRouter.params = { payloadId: registerRoutePayload(payload) }
    setRouteOpen(true)
  })
  const answer = (text: string) => {
    onAnswer(text)
    setVisible(false)
  }
  const props = {
    label: `clicked ${clicks}`,
    onKeep: () => answer(`keep ${clicks}`),
    onQuit: (reason: string) => answer(`quit ${reason}`),
  }
  useModalRoute(open, { visible, ...props }, 'onKeep')
  return (
    <>
      <Text onPress={() => setVisible(true)}>show</Text>
      <Text onPress={() => setVisible(false)}>hide</Text>
      <Text onPress={() => setClicks(clicks + 1)}>click</Text>
      <Text onPress={() => setRouteOpen(false)}>system back</Text>
      {isRouteOpen && <ModalRoute />}
    </>
  )
}

/** A screen whose modal never gets drawn. */
function Owner(props: { onClose: () => void }) {
  useModalRoute(() => {}, { visible: true, ...props }, 'onClose')
  return null
}

const press = (text: string) => fireEvent.click(screen.getByText(text))
const settle = () => act(() => jest.advanceTimersByTime(1000))

let answers: string[]
beforeEach(() => {
  jest.useFakeTimers()
  answers = []
  render(<App onAnswer={(answer) => answers.push(answer)} />)
})
afterEach(() => jest.useRealTimers())

test.each([
  ['two quick presses', ['keep', 'keep'], ['keep 0']],
  ['a choice that waits until the modal is gone', ['quit', 'keep'], ['quit bored']],
  ['leaving by the system', ['system back'], ['keep 0']],
  ['the owner hides it', ['hide'], []],
  ['the latest callback answers', ['click', 'keep'], ['keep 1']],
])('one answer: %s', (_name, presses, expected) => {
  for (const text of presses) press(text)
  settle()
  expect(answers).toEqual(expected)
  expect(screen.queryByText('quit')).toBeNull()
})

test('a later answer is not given while the modal is still closing', () => {
  press('quit')
  act(() => jest.advanceTimersByTime(349))
  expect(answers).toEqual([])
})

test('leaving before the modal could be drawn is an answer too', () => {
  const close = jest.fn()
  const { rerender } = render(<Owner onClose={close} />)
  for (const isFocused of [false, true, false, true]) {
    mockRouter.isFocused = isFocused
    rerender(<Owner onClose={close} />)
  }
  expect(close).toHaveBeenCalledTimes(1)
})

test('it follows its owner and can be shown again', () => {
  press('click')
  screen.getByText('clicked 1')
  press('keep')
  settle()
  const first = mockRouter.params.payloadId
  press('show')
  settle()
  expect(mockRouter.params.payloadId).not.toBe(first)
  press('system back')
  expect(answers).toEqual(['keep 1', 'keep 1'])
})

test('without a payload, or with one that lost its functions, the route leaves at once', () => {
  for (const payloadId of ['unknown', registerRoutePayload({})]) {
    mockRouter.leave.mockClear()
    mockRouter.params = { payloadId }
    const { container } = render(<ModalRoute />)
    expect(container.textContent).toBe('')
    expect(mockRouter.leave).toHaveBeenCalledTimes(1)
  }
})
