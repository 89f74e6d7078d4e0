import { referralCodeOf } from './referralCodeOf'

test.each([
  [{ deeplink: 'dedevu://referral?code=AB12' }, 'AB12'],
  [{ deeplinkUrl: 'https://zuvo.example/i?referral_code=XY99' }, 'XY99'],
  [{ sub_id: 'FRIEND7' }, 'FRIEND7'],
  // A link without a code hides no real one.
  [{ deeplink: 'dedevu://home', sub_id: 'FRIEND7' }, 'FRIEND7'],
  [{ deeplink: 'dedevu://home' }, null],
  [{ deeplink: ' ', sub_id: '' }, null],
])('%j holds %s', (record, code) => {
  expect(referralCodeOf(record)).toBe(code)
})
