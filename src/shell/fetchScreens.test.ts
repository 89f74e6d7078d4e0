import { scripts } from '@/platform/scripts'
import { fetchScreens } from './fetchScreens'

test.each([
  [false, 1],
  [true, 0],
])('screens are fetched ahead unless the browser saves data (%s)', (saveData, times) => {
  Object.defineProperty(navigator, 'connection', { value: { saveData }, configurable: true })
  const fetchAll = jest.spyOn(scripts, 'fetchAll').mockClear().mockResolvedValue()
  fetchScreens()
  expect(fetchAll).toHaveBeenCalledTimes(times)
})
