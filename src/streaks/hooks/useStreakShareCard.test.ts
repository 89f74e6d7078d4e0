import { act, renderHook } from '@testing-library/react'
import { createRef } from 'react'
import type { ViewInstance } from 'react-native'
import { loadTexts } from '@/core/i18n'
import { useStreakShareCard } from './useStreakShareCard'

const mockPicture = jest.fn()
jest.mock('@/platform/share', () => ({ captureView: () => mockPicture(), share: async () => 'saved' }))

test('a browser that hands out no pictures copies the text alone, and says no more than that', async () => {
  await loadTexts('en')
  const { result } = renderHook(() => useStreakShareCard(3))
  const card = { ...createRef<ViewInstance>(), current: {} as ViewInstance }
  const notices = []
  for (const answer of [Promise.resolve('picture.png'), Promise.reject(new Error('no pictures'))]) {
    mockPicture.mockReturnValue(answer)
    await act(async () => void (await result.current.sheet.onShare(card)))
    notices.push(result.current.sheet.notice)
  }
  expect(notices).toEqual(['Picture saved, text copied', 'Copied'])
})
