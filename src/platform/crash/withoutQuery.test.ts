import { withoutQuery } from './withoutQuery'

test('requests are reported without what follows the question mark', () => {
  const request = { category: 'fetch', data: { method: 'GET', url: 'https://a.example/s.m3u8?token=secret' } }
  expect(withoutQuery(request).data).toEqual({ method: 'GET', url: 'https://a.example/s.m3u8' })
  const note = { category: 'Screen', data: { userId: '1' } }
  expect(withoutQuery(note)).toBe(note)
})
