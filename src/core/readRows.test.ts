/** @jest-environment node */
import type { SupabaseClient } from '@supabase/supabase-js'
import { createClient } from '../../backend/createClient'
import { startTestServer, type TestServer } from '../../backend/testServer'
import { readAllRows, readRow, readRows, readRowsByIds } from './readRows'
import { number, row, text } from './schema'

const Progress = row({ content_id: text })
// Long, and with every sign that means something in a filter or an address.
const ids = Array.from({ length: 1200 }, (_, place) => `가 "a",(b)&\\${String(place).padStart(4, '0')}`)

let server: TestServer
let client: SupabaseClient
const progress = () => client.from('user_content_progress').select('content_id').order('content_id')

beforeAll(async () => {
  server = await startTestServer()
  client = createClient(server.url)
  const user_id = (await client.auth.signInAnonymously()).data.user!.id
  const rows = ids.map((content_id) => ({ user_id, content_id, content_type: 'card', status: 'in_progress' }))
  // A newcomer may not bring all of it in one call.
  for (const part of [rows.slice(0, 600), rows.slice(600)])
    await client.from('user_content_progress').insert(part).throwOnError()
})
afterAll(() => server?.stop())

test('a list that the backend cuts comes whole, also when it is asked for by its ids', async () => {
  const whole = ids.map((content_id) => ({ content_id }))
  expect(await readRows(Progress, progress(), 'test')).toHaveLength(1000)
  expect(await readAllRows(Progress, progress, 'test')).toEqual(whole)
  expect(await readRowsByIds(Progress, progress, 'content_id', [...ids, ...ids], 'test')).toEqual(whole)
})

test('no row is an answer; a failure and a row that does not fit are none', async () => {
  expect(await readRow(Progress, progress().eq('content_id', 'none'), 'test')).toBeNull()
  await expect(readRows(Progress, progress().eq('nothing', 1), 'test')).rejects.toMatchObject({
    code: '42703',
  })
  await expect(readRow(row({ content_id: number }), progress(), 'test')).rejects.toThrow('expected a number')
})
