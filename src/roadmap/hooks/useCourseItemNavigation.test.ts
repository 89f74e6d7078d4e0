import { act, renderHook } from '@testing-library/react'
import type { CourseItem } from '@/core/records/course'
import { useAppStore } from '@/core/useAppStore'
import { selectIsGlobalLoaderVisible, useGlobalLoaderStore } from '@/core/useGlobalLoaderStore'
import { network } from '@/platform/network'
import { useCourseItemNavigation } from './useCourseItemNavigation'

const mockAsk = jest.fn()
const mockOpen = jest.fn()
jest.mock('expo-router', () => ({ useIsFocused: () => true }))
jest.mock('@/platform/dialog', () => ({ confirmDialog: () => mockAsk() }))
jest.mock('../services/resolveItemPress', () => ({
  resolveItemPress: async () => ({ open: { screen: 'LessonContent' } }),
}))
jest.mock('./useCourseItemPreloadNavigation', () => ({
  useCourseItemPreloadNavigation: () => ({ startPreloadingItemNavigation: mockOpen }),
}))

const isCovered = () => selectIsGlobalLoaderVisible(useGlobalLoaderStore.getState())

test('a press without a connection asks for another try, which opens the item; no cover stays', async () => {
  useAppStore.setState({ user: { id: 'mina' } as never })
  const connection = jest.spyOn(network, 'isOnline').mockReturnValue(false)
  const covered: boolean[] = []
  mockAsk.mockImplementation(async () => {
    covered.push(isCovered())
    connection.mockReturnValue(true)
    return 'retry'
  })
  const { result } = renderHook(() => useCourseItemNavigation({ navigation: {} as never }))
  await act(() => result.current.handleItemPress({ id: 'cafe' } as CourseItem))
  expect(mockOpen.mock.calls).toEqual([['cafe', { screen: 'LessonContent' }]])
  expect([...covered, isCovered()]).toEqual([false, false])
})
