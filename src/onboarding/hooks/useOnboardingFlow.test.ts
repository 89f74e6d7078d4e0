import { act, renderHook } from '@testing-library/react'
import { BackHandler } from 'react-native'
import '@/core/i18n'
import { OnboardingSessionService } from '@/learner/onboardingSessionService'
import { useOnboardingFlow } from './useOnboardingFlow'

let mockAnswer = (_: unknown) => {}
jest.mock('expo-router', () => ({
  useFocusEffect: (effect: () => void) => require('react').useEffect(effect, [effect]),
}))
// No script is fetched here: this is what comes with it.
jest.mock('@/core/withTimeLimit', () => ({
  withTimeLimit: async (script: Promise<unknown>) => {
    await script.catch(() => {})
    return { startFirstContent: () => new Promise((resolve) => (mockAnswer = resolve)) }
  },
}))

jest.spyOn(BackHandler, 'addEventListener').mockReturnValue({ remove: () => {} })

const navigation = { goBack: jest.fn(), openContent: jest.fn(), forgetStartStep: jest.fn() }
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)))

async function open(preCourseStep: number) {
  await OnboardingSessionService.reset()
  await OnboardingSessionService.updateSession({ preCourseStep })
  navigation.openContent.mockClear()
  const screen = renderHook(() => useOnboardingFlow(undefined, navigation))
  await settle()
  return screen
}

test('an answer is on the device before the next question stands, and back is too', async () => {
  const { result } = await open(5)
  await act(() => result.current.onNextStep({ motivation: 'kpop' }))
  expect(result.current.flow?.step).toBe(6)
  expect(await OnboardingSessionService.getSession()).toMatchObject({
    preCourseStep: 6,
    formData: { motivation: 'kpop' },
  })
  await act(() => result.current.onBack())
  expect((await OnboardingSessionService.getSession()).preCourseStep).toBe(result.current.flow?.step)
})

test.each([true, false])(
  'the first lesson opens once it is ready, if the learner is still there: %s',
  async (isThere) => {
    const { result, unmount } = await open(11)
    act(() => void result.current.onNextStep())
    await settle()
    expect(result.current.isLaunching).toBe(true)
    if (!isThere) unmount()
    await act(async () => mockAnswer('lesson'))
    expect(navigation.openContent.mock.calls).toEqual(isThere ? [['lesson']] : [])
  },
)

test('a first lesson that can’t be started leaves the question open', async () => {
  const { result } = await open(11)
  act(() => void result.current.onNextStep())
  await settle()
  await act(async () => mockAnswer(Promise.reject(new Error('offline'))))
  expect(result.current).toMatchObject({ isLaunching: false, flow: { step: 11 } })
})
