import { recorded } from '@/platform/crash/fake'
import { OfflineError } from './connectionFailure'
import { LoggerService } from './loggerService'

jest.mock('@/platform/crash', () => require('@/platform/crash/fake'))

test('a note says in words what was caught, and leaves out the row that the backend names', () => {
  const details = 'Key (email)=(ada@example.com) already exists.'
  LoggerService.warn('Sync', 'Not stored', { attempt: 2, error: { message: 'duplicate key', details } })
  LoggerService.info('Sync', 'Not stored', { error: new TypeError('gone') })
  expect(recorded.breadcrumbs.map(({ data }) => data)).toEqual([
    { attempt: 2, error: 'duplicate key' },
    { error: 'TypeError: gone' },
  ])
})

test('a report says in words why the backend refused something; being offline is none', () => {
  LoggerService.error('Sync', 'Not stored', { message: 'no such column' }, { attempt: 2 })
  LoggerService.error('Sync', 'Not stored', new TypeError('gone'))
  LoggerService.error('Sync', 'Not stored', { message: String(new OfflineError()) })
  expect(recorded.errors).toEqual([
    {
      error: new Error('Sync: Not stored'),
      scope: { service: 'Sync', details: { attempt: 2, error: 'no such column' } },
    },
    { error: new TypeError('gone'), scope: { service: 'Sync' } },
  ])
})
