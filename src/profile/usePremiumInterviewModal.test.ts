import { act, renderHook } from '@testing-library/react'
import { LoggerService } from '@/core/loggerService'
import { asyncStore } from '@/platform/asyncStore'
import { usePremiumInterviewModal } from './usePremiumInterviewModal'

let mockPath = '/me'
let mockPage: string | null = null
jest.mock('expo-router', () => ({ usePathname: () => mockPath }))
jest.mock('@/core/loggerService')
jest.mock('@/core/supabaseService', () => ({
  SupabaseService: {
    getClient: () => ({
      from: () => ({ select: () => ({ limit: async () => ({ data: [{ google_meet_url: mockPage }] }) }) }),
    }),
  },
}))

async function open(path: string) {
  mockPath = path
  const hook = renderHook(usePremiumInterviewModal)
  const settle = () => act(async () => void (await new Promise((resolve) => setTimeout(resolve))))
  await settle()
  return {
    isVisible: () => hook.result.current.visible,
    async goTo(next: string) {
      mockPath = next
      hook.rerender()
      await settle()
    },
    answer: () => act(async () => hook.result.current.close()),
    leave: hook.unmount,
  }
}

beforeEach(async () => {
  await asyncStore.clear()
  mockPage = 'https://book.example/kim'
})

test('the offer comes on the learner’s own page, stays under its own address and never comes again', async () => {
  const app = await open('/home')
  expect(app.isVisible()).toBe(false)
  await app.goTo('/me')
  expect(app.isVisible()).toBe(true)
  await app.goTo('/premium-interview-modal')
  expect(app.isVisible()).toBe(true)
  await app.answer()
  await app.goTo('/me')
  expect(app.isVisible()).toBe(false)
  app.leave()
  const later = await open('/me')
  expect(later.isVisible()).toBe(false)
  later.leave()
})

test('without a page to book a session nothing is offered', async () => {
  mockPage = null
  const app = await open('/me')
  expect(app.isVisible()).toBe(false)
  app.leave()
})

test('an answer that can’t be kept closes it all the same', async () => {
  jest.spyOn(asyncStore, 'set').mockRejectedValueOnce(new Error('full'))
  const app = await open('/me')
  await app.answer()
  await app.goTo('/premium-interview-modal')
  await app.goTo('/me')
  expect(app.isVisible()).toBe(false)
  expect(LoggerService.error).toHaveBeenCalled()
  app.leave()
})
