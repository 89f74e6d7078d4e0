import { act, renderHook } from '@testing-library/react'
import type { LessonWithProgress } from '@/core/records/lesson'
import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import { LessonProgressService } from '../lessonProgressService'
import { useLessonMainNavigation } from './useLessonMainNavigation'

const tracking = { trackAssetPreloadStart() {}, trackAssetPreloadComplete() {} }
const cards = { id: 'cafe', data: [] } as unknown as LessonWithProgress
const withVideo = { ...cards, videos: [{}] } as unknown as LessonWithProgress

const read = async () => cards
const fail = () => Promise.reject(new Error('offline'))

test.each([
  ['has been read', cards, read],
  ['can’t be read', cards, fail],
  ['with a video has been read', withVideo, read],
])('a lesson that %s opens, unless the learner has left meanwhile', async (_, lesson, answer) => {
  for (const isHere of [true, false]) {
    let finish = () => {}
    const reading = new Promise<void>((resolve) => (finish = resolve))
    jest.spyOn(LessonProgressService, 'getFullLesson').mockReturnValue(reading.then(answer) as never)
    jest.spyOn(LessonProgressService, 'getLessonProgress').mockResolvedValue(null)
    const navigate = jest.fn()
    const navigation = { navigate, isFocused: () => isHere } as unknown as LegacyNavigation
    const { result } = renderHook(() => useLessonMainNavigation(navigation, tracking))
    act(() => void result.current.proceedWithLesson(lesson))
    await act(async () => finish())
    expect(navigate.mock.calls.length > 0 || result.current.showCardModal).toBe(isHere)
    expect(result.current.isPreloadingAssets).toBe(false)
  }
})
