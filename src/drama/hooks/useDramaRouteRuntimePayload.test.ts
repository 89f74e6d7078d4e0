import { act, renderHook } from '@testing-library/react'
import { drama, segment } from '../model/testDramas'
import { createDramaTracking } from '../services/dramaTracking'
import { useDramaRouteRuntimePayload } from './useDramaRouteRuntimePayload'

const mockLoad = jest.fn()
jest.mock('../services/dramaRuntimeService', () => ({
  ...jest.requireActual('../services/dramaRuntimeService'),
  loadDramaRuntimePayload: () => mockLoad(),
}))

test('an episode that can’t be loaded may be tried again, as often as it takes, and counts as seen once', async () => {
  const tracking = createDramaTracking({
    routeMode: 'episode',
    entrySource: 'story',
    episodeId: 'e1',
    locale: 'en',
  })
  const view = jest.spyOn(tracking, 'trackEpisodeViewed')
  const viewed = new Set<string>()
  mockLoad.mockRejectedValue(new Error('offline'))
  const open = () => renderHook(() => useDramaRouteRuntimePayload(tracking, viewed))
  const { result } = open()
  const retry = () => act(async () => result.current.retry())
  await retry()
  await retry()
  expect(result.current.load.status).toBe('failed')
  mockLoad.mockResolvedValue(drama([segment('a')]))
  await retry()
  expect(result.current.load).toMatchObject({ status: 'ready', episodeId: 'e1' })
  await act(async () => void open())
  expect(view).toHaveBeenCalledTimes(1)
})
