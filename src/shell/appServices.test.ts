import { readdirSync, readFileSync } from 'node:fs'
import path from 'node:path'
import { outbox } from '@/core/outbox'
import { getCompletionHandlers } from '@/courses/completionHandlers'
import { signInHandlers } from '@/learner/signInHandlers'
import { LibraryVocaProgressService } from '@/vocabulary/libraryVocaProgressService'
import { startAppServices } from './appServices'

jest.mock('@/platform/notifications', () => require('@/platform/notifications/fake'))
jest.mock('@/platform/analytics', () => require('@/platform/analytics/fake'))
jest.mock('./fetchLooks', () => ({ fetchLooks: () => {} }))

test('whatever sends steps is there from the start, for those of an earlier run', () => {
  const root = path.resolve(__dirname, '..')
  const files = readdirSync(root, { recursive: true, encoding: 'utf8' })
    .filter((name) => /(?<!\.test)\.tsx?$/.test(name))
    .map((name) => path.join(root, name))
  const senders = files.filter((file) => /\boutbox\.register[<(]/.test(readFileSync(file, 'utf8')))
  expect(senders.length).toBeGreaterThan(0)
  expect(senders.filter((file) => !(file in require.cache))).toEqual([])
})

test('a sign-out waits until the learner’s last steps are sent; a lesson’s day stays with who has done it', async () => {
  const stop = startAppServices()
  let land = (_: boolean) => {}
  const flush = jest.spyOn(outbox, 'flush').mockReturnValue(new Promise((resolve) => (land = resolve)))
  const signedOut = jest.fn()
  const handlers = signInHandlers().filter(({ onSignIn, beforeSignOut }) => onSignIn && beforeSignOut)
  const leaving = Promise.all(handlers.map(({ beforeSignOut }) => beforeSignOut?.('mina'))).then(signedOut)
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(flush).toHaveBeenCalledWith('mina', expect.any(Number))
  expect(signedOut).not.toHaveBeenCalled()
  land(true)
  await leaving

  await getCompletionHandlers().markVocabularyLessonCompleted?.('mina', 'library-voca-5')
  expect(LibraryVocaProgressService.getCompletedLessonIds('juno')).toEqual([])
  expect(LibraryVocaProgressService.getCompletedLessonIds('mina')).toEqual(['library-voca-5'])
  stop()
  expect(signInHandlers()).toEqual([])
})
