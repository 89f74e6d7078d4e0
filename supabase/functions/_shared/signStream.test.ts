/** @jest-environment node */
import { generateKeyPairSync, verify } from 'node:crypto'
import { signHostedStream } from './signStream'

const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 2048 })
const settings: Record<string, string> = {
  STREAM_BASE_URL: 'https://streams.example/',
  STREAM_SIGNING_KEY_ID: 'key-1',
  STREAM_SIGNING_KEY: privateKey.export({ type: 'pkcs8', format: 'pem' }).toString(),
}
const dramas = [{ runtime: { title: 'Rain', episodes: [{ media: { playbackId: 'rain 1' } }] } }]
const client = { from: () => ({ select: async () => ({ data: dramas, error: null }) }) } as never
const sign = (id: string, given = settings) => signHostedStream(id, client, (name) => given[name])

test('a stored stream gets a token that the video host can check', async () => {
  const address = new URL((await sign('rain 1'))!)
  expect(address.origin + address.pathname).toBe('https://streams.example/rain%201.m3u8')
  const [head, claims, signature] = address.searchParams.get('token')!.split('.')
  const signed = Buffer.from(`${head}.${claims}`)
  expect(verify('sha256', signed, publicKey, Buffer.from(signature!, 'base64url'))).toBe(true)
  expect(JSON.parse(Buffer.from(claims!, 'base64url').toString())).toMatchObject({ sub: 'rain 1' })
})

test('nothing else is signed, and what is not set up is named', async () => {
  expect(await sign('Rain')).toBeNull()
  await expect(sign('rain 1', { ...settings, STREAM_SIGNING_KEY: '' })).rejects.toMatchObject({
    status: 503,
    message: 'Signed streams are not set up: STREAM_SIGNING_KEY missing',
  })
})
