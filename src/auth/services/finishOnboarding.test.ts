import { SupabaseService } from '@/core/supabaseService'
import { OnboardingSessionService } from '@/learner/onboardingSessionService'
import { finishOnboarding } from './finishOnboarding'

jest.mock('@/core/useAppStore', () => ({
  useAppStore: { getState: () => ({ user: null, userProfile: null, loadUserProfile: async () => null }) },
}))
jest.mock('@/core/outbox', () => ({ outbox: { register: () => {} } }))

test('the answers stay on the device until onboarding is completed, and no longer', async () => {
  const complete = jest.spyOn(SupabaseService, 'completeOnboarding')
  const step = async () => (await OnboardingSessionService.getSession()).preCourseStep
  await OnboardingSessionService.updateSession({ preCourseStep: 7 })
  complete.mockRejectedValueOnce(new Error('offline'))
  await expect(finishOnboarding()).rejects.toThrow('offline')
  expect(await step()).toBe(7)
  complete.mockResolvedValueOnce(undefined as never)
  await finishOnboarding()
  expect(await step()).toBe(1)
})
