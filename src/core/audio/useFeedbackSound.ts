import correctSound from '@assets/sounds/correct.wav'
import wrongSound from '@assets/sounds/wrong.wav'
import { useCallback, useEffect, useMemo, useRef } from 'react'
import {
  pauseAudioPlayerSafely,
  playAudioPlayerSafely,
  seekAudioPlayerSafely,
  useSafeAudioPlayerStatus,
} from './safeAudioPlayer'
import { useAudioPlayer } from './useAudioPlayer'

type Kind = 'correct' | 'wrong'
type Pending = { kind: Kind; ended: Promise<void>; settle: () => void }
type Limit = { timeoutMs?: number }

const LIMIT_MS = 2000

/** The sounds of a right and a wrong answer. Every wait ends with the sound, a newer one, or after 2 seconds. */
export function useFeedbackSound() {
  const correct = useAudioPlayer(correctSound)
  const wrong = useAudioPlayer(wrongSound)
  const correctStatus = useSafeAudioPlayerStatus(correct, {
    loggerContext: 'useFeedbackSound.correct',
    followsTime: false,
  })
  const wrongStatus = useSafeAudioPlayerStatus(wrong, {
    loggerContext: 'useFeedbackSound.wrong',
    followsTime: false,
  })
  const pending = useRef<Pending | null>(null)

  const cleanup = useCallback(() => {
    for (const player of [correct, wrong]) {
      pauseAudioPlayerSafely({ player, loggerContext: 'useFeedbackSound' })
    }
  }, [correct, wrong])

  const playFeedbackAndWait = useCallback(
    async (isCorrect: boolean, { timeoutMs = LIMIT_MS }: Limit = {}) => {
      pending.current?.settle()
      const kind = isCorrect ? 'correct' : 'wrong'
      const own = expectEnd(kind, timeoutMs, () => {
        if (pending.current === own) pending.current = null
      })
      pending.current = own

      cleanup()
      const step = {
        player: isCorrect ? correct : wrong,
        loggerContext: 'useFeedbackSound',
        loggerData: { kind },
        shouldContinue: () => pending.current === own,
      }
      await seekAudioPlayerSafely({ ...step, position: 0 })
      if (!(await playAudioPlayerSafely(step))) own.settle()
      await own.ended
    },
    [cleanup, correct, wrong],
  )

  const waitForPendingFeedbackToFinish = useCallback(async ({ timeoutMs = LIMIT_MS }: Limit = {}) => {
    const awaited = pending.current
    if (!awaited) return
    const limit = setTimeout(awaited.settle, timeoutMs)
    await awaited.ended
    clearTimeout(limit)
  }, [])

  useEffect(() => {
    if (correctStatus.didJustFinish && pending.current?.kind === 'correct') pending.current.settle()
  }, [correctStatus.didJustFinish])
  useEffect(() => {
    if (wrongStatus.didJustFinish && pending.current?.kind === 'wrong') pending.current.settle()
  }, [wrongStatus.didJustFinish])
  useEffect(
    () => () => {
      pending.current?.settle()
      cleanup()
    },
    [cleanup],
  )

  return useMemo(
    () => ({
      playFeedback: (isCorrect: boolean) => playFeedbackAndWait(isCorrect),
      playCorrect: () => playFeedbackAndWait(true),
      playWrong: () => playFeedbackAndWait(false),
      playFeedbackAndWait,
      waitForPendingFeedbackToFinish,
      cleanup,
    }),
    [playFeedbackAndWait, waitForPendingFeedbackToFinish, cleanup],
  )
}

function expectEnd(kind: Kind, timeoutMs: number, onSettled: () => void): Pending {
  let resolve: () => void = () => {}
  const ended = new Promise<void>((done) => {
    resolve = done
  })
  const settle = () => {
    clearTimeout(limit)
    onSettled()
    resolve()
  }
  const limit = setTimeout(settle, timeoutMs)
  return { kind, ended, settle }
}
