/*
 * Pins how links from outside become route addresses, through `normalizeIncomingPath` alone. A
 * table pairs each link with its address, and a second test checks that internal addresses pass
 * through unchanged.
 */
import { normalizeIncomingPath } from './normalizeIncomingPath'

// The incomplete episode link shows the fallbacks: no id follows 'episode', so the drama step
// gives null and the scheme step joins the pieces again. In the last row '%E0%A4%A' can't be
// decoded, stays as text and has its percent signs encoded.
test.each([
  ['dedevu://home?ref=push', '/(tabs)/home?ref=push'],
  ['dedevu://home/deeper', '/(tabs)/home'],
  ['dedevu://chat/s1', '/(tabs)/chat'],
  ['dedevu://story/drama/d1/episode/e2?locale=ja', '/(tabs)/story/drama/d1/episode/e2?locale=ja'],
  ['DEDEVU://library/drama/d1/segment/s9', '/(tabs)/library/drama/d1?segmentId=s9'],
  ['https://zuvo.example/story/drama/d1?segment=s9&x=1', '/(tabs)/story/drama/d1?x=1&segmentId=s9'],
  ['/story/drama/d1/segment/s1?segment=s2', '/(tabs)/story/drama/d1?segmentId=s1'],
  ['/story/drama/d1?segmentId=%20&segment_id=s3', '/(tabs)/story/drama/d1?segmentId=s3'],
  ['/library/story/drama/d1', '/(tabs)/library/drama/d1'],
  ['/story/drama/a%20b%2Fc', '/(tabs)/story/drama/a%20b%2Fc'],
  ['/story/drama/d1/episode', '/story/drama/d1/episode'],
  ['dedevu://story/drama/d1/episode', '/story/drama/d1/episode'],
  ['dedevu://referral?code=AB12', '/referral?code=AB12'],
  ['dedevu://qa/course.lesson-content', '/qa/course.lesson-content'],
  ['dedevu://?x=1', '/'],
  ['dedevu:', '/'],
  ['dedevu://Home', '/Home'],
  ['https://zuvo.example/help', 'https://zuvo.example/help'],
  // Decoded characters must not change what the address means.
  ['dedevu://story/100%25', '/story/100%25'],
  ['dedevu://story/a%3Fb%23c%2Fd', '/story/a%3Fb%23c%2Fd'],
  ['dedevu://story/%E0%A4%A', '/story/%25E0%25A4%25A'],
])('%s opens %s', (link, address) => {
  expect(normalizeIncomingPath(link)).toBe(address)
})

test('an address that is already internal stays what it is', () => {
  // 'd%2F1' is split before it is decoded, so it stays one id and is encoded back to the same
  // text.
  for (const path of ['/(tabs)/story/drama/d1?segmentId=s1', '/(tabs)/library/drama/d%2F1/episode/e', '/']) {
    expect(normalizeIncomingPath(path)).toBe(path)
  }
})
