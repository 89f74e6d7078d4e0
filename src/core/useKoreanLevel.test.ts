import { renderHook } from '@testing-library/react'
import { useKoreanLevel } from './useKoreanLevel'

let mockProfile: object | null = null
let mockLearner = ''
jest.mock('@/core/useAppStore', () => ({
  useAppStore: (select: (state: object) => unknown) => select({ userProfile: mockProfile }),
}))
jest.mock('@/core/supabaseMmkvStorage', () => ({
  readStoredSession: () => ({ user: { id: mockLearner } }),
}))

test('until the profile has arrived, the level is the one that this learner had last', () => {
  mockProfile = { id: 'mina', korean_level: 'intermediate' }
  renderHook(useKoreanLevel)
  mockProfile = null
  mockLearner = 'juno'
  expect(renderHook(useKoreanLevel).result.current).toBeUndefined()
  mockLearner = 'mina'
  expect(renderHook(useKoreanLevel).result.current).toBe('intermediate')
})
