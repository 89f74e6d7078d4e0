import { act, render } from '@testing-library/react'
import { Linking } from 'react-native'
import { QADeepLinkHarness } from './QADeepLinkHarness'
import { runQAScenarioFromUrl } from './services/scenarioRunner'

jest.mock('./services/scenarioRunner', () => ({ runQAScenarioFromUrl: jest.fn() }))

it('holds one link until routing is ready or the run before it has ended', async () => {
  const link = (id: string) => `dedevu://qa/${id}`
  const started: string[] = []
  let fail = (_error: Error) => {}
  jest.mocked(runQAScenarioFromUrl).mockImplementation((url) => {
    started.push(url)
    return new Promise((_resolve, reject) => {
      fail = reject
    })
  })
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(link('smoke.login'))
  const listen = jest.spyOn(Linking, 'addEventListener').mockReturnValue({ remove() {} } as never)
  const arrive = (url: string) => act(async () => listen.mock.lastCall![1]({ url }))

  const harness = render(<QADeepLinkHarness appRoutingReady={false} />)
  await act(async () => {})
  expect(started).toEqual([])
  harness.rerender(<QADeepLinkHarness appRoutingReady />)
  for (const url of ['dedevu://home', link('review.session'), link('course.overview')]) await arrive(url)
  expect(started).toEqual([link('smoke.login')])

  await act(async () => fail(new Error('No session')))
  await act(async () => fail(new Error('No session')))
  expect(started).toEqual([link('smoke.login'), link('review.session')])
})
