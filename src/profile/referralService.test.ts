import { NoConnectionError } from '@/core/connectionFailure'
import { STORE_LISTING_URL } from '@/core/outsideLinks'
import { attribution } from '@/platform/attribution'
import { getPendingReferralCode, setPendingReferralCode } from './pendingReferralCode'
import { ReferralService } from './referralService'

const mockRpc = jest.fn()
jest.mock('@/core/supabaseService', () => ({ SupabaseService: { getClient: () => ({ rpc: mockRpc }) } }))
jest.mock('@/core/loggerService')
beforeEach(() => mockRpc.mockReset())

const refused = { success: false, inviter_id: null, error_message: 'Referral code not found' }

test.each([
  ['refused', { data: [refused] }, refused],
  ['not answered', { data: [] }, { ...refused, error_message: 'No result returned' }],
  ['failed', { error: { message: 'down' } }, null],
])('a code is tried once when it is %s', async (_name, answer, expected) => {
  mockRpc.mockResolvedValue(answer)
  setPendingReferralCode('ABC123')
  const redeem = () => ReferralService.processPendingReferral('mina')
  expect(await Promise.all([redeem(), redeem()])).toEqual([expected, null])
  expect(mockRpc).toHaveBeenCalledTimes(1)
  expect(getPendingReferralCode()).toBeNull()
})

test('a code that a lost connection kept back is tried again', async () => {
  mockRpc.mockResolvedValueOnce({ error: new NoConnectionError() }).mockResolvedValue({ data: [refused] })
  setPendingReferralCode('ABC123')
  expect(await ReferralService.processPendingReferral('mina')).toBeNull()
  expect(getPendingReferralCode()).toBe('ABC123')
  expect(await ReferralService.processPendingReferral('mina')).toEqual(refused)
  expect(getPendingReferralCode()).toBeNull()
})

const fallback = `${STORE_LISTING_URL}&referral_code=ABC123`

test.each<[string, typeof attribution.createLink, string]>([
  ['answers', async ({ subId }) => `https://short.example/${subId}`, 'https://short.example/ABC123'],
  ['is missing', async () => undefined, fallback],
  ['fails', () => Promise.reject(new Error('down')), fallback],
  ['stays silent', () => new Promise(() => {}), fallback],
])('there is a link when the attribution service %s', async (_name, createLink, expected) => {
  jest.useFakeTimers()
  mockRpc.mockResolvedValue({ data: [{ referral_code: 'ABC123' }] })
  jest.spyOn(attribution, 'createLink').mockImplementation(createLink)
  const link = ReferralService.createReferralLink('mina')
  await jest.advanceTimersByTimeAsync(5000)
  expect(await link).toBe(expected)
})
