import { outbox } from '@/core/outbox'
import { getCompletionHandlers } from '@/courses/completionHandlers'
import { signInHandlers } from '@/learner/signInHandlers'
import { LibraryVocaProgressService } from '@/vocabulary/libraryVocaProgressService'
import { startAppServices } from './appServices'

jest.mock('@/platform/notifications', () => require('@/platform/notifications/fake'))
jest.mock('@/platform/analytics', () => require('@/platform/analytics/fake'))
jest.mock('./fetchLooks', () => ({ fetchLooks: () => {} }))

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
