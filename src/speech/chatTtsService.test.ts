/** @jest-environment node */
import { files } from '@/platform/fileCache/fake'
import { ChatTtsService } from './chatTtsService'

jest.mock('@/platform/fileCache', () => require('@/platform/fileCache/fake'))
jest.mock('@/core/supabaseService', () => ({
  SupabaseService: { getSession: async () => ({ access_token: 'token' }) },
}))

test('a line is fetched once, by whoever asks, and a failure leaves nothing behind', async () => {
  const asked: string[] = []
  let status = 500
  globalThis.fetch = (async (_: string, { body }: { body: string }) => {
    asked.push(JSON.parse(body).text)
    return new Response('busy', { status })
  }) as unknown as typeof fetch

  await expect(ChatTtsService.fetchTtsAudio({ text: ' 네 ' })).rejects.toThrow(
    'TTS request failed (500): busy',
  )
  expect(files.size).toBe(0)

  status = 200
  const fetchLine = (text: string, voiceId?: string) => ChatTtsService.fetchTtsAudio({ text, voiceId })
  const [first, second] = await Promise.all([fetchLine('네'), fetchLine(' 네')])
  expect(await fetchLine('네')).toBe(first)
  expect(second).toBe(first)
  expect(await fetchLine('네', 'other')).not.toBe(first)
  expect(asked).toEqual(['네', '네', '네'])
  await expect(fetchLine(' ')).rejects.toThrow('Empty text')
})

test('of many lines the latest stay on the device', async () => {
  globalThis.fetch = (async () => new Response('sound')) as unknown as typeof fetch
  files.clear()
  let last = ''
  for (let line = 0; line < 410; line += 1) last = await ChatTtsService.fetchTtsAudio({ text: `${line}` })
  expect([files.size, [...files.keys()].map((key) => `file://${key}`).at(-1)]).toEqual([400, last])
})
