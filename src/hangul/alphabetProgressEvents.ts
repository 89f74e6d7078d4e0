import { LoggerService } from '@/core/loggerService'

/** What one round of practice changed about a letter. Counts run from 0 to 10. */
export type AlphabetProgressDelta = {
  character: string
  beforeCount: number
  afterCount: number
  increment: number
  masteredBefore: boolean
  masteredAfter: boolean
}

export type AlphabetProgressUpdate = { userId: string; source: string; deltas: AlphabetProgressDelta[] }

type Listener = (update: AlphabetProgressUpdate) => void
type PracticeListener = (practice: { userId: string; source: string }) => void

const listeners = new Set<Listener>()
const practiceListeners = new Set<PracticeListener>()

/** Tells open screens that letters were practised. A failing listener stops nobody else. */
export const alphabetProgressEventEmitter = {
  emitProgressUpdated(update: AlphabetProgressUpdate): void {
    for (const listener of [...listeners]) {
      try {
        listener(update)
      } catch (error) {
        LoggerService.warn('alphabetProgressEventEmitter', 'Listener failed', { error })
      }
    }
  },
  /** Letters have just been practised; the backend has yet to hear of it. */
  emitPractised(practice: { userId: string; source: string }): void {
    for (const listener of [...practiceListeners]) listener(practice)
  },
  onPractised(listener: PracticeListener): () => void {
    practiceListeners.add(listener)
    return () => void practiceListeners.delete(listener)
  },
  /** Returns the way to stop listening. */
  onProgressUpdated(listener: Listener): () => void {
    const own: Listener = (update) => listener(update)
    listeners.add(own)
    return () => void listeners.delete(own)
  },
}
