import { LoggerService } from '@/core/loggerService'

/** `dramaId` may be empty. */
export type DramaEpisodeCompletedEvent = { dramaId: string; episodeId: string }

type Listener = (event: DramaEpisodeCompletedEvent) => void

const listeners = new Set<Listener>()

/** Tells of every episode that the backend has recorded as completed: from then on it opens chats and episodes. */
export const DramaEpisodeProgressEventService = {
  /** Returns the way to stop listening. */
  onEpisodeCompleted(listener: Listener): () => void {
    listeners.add(listener)
    return () => {
      listeners.delete(listener)
    }
  },

  emitEpisodeCompleted(event: DramaEpisodeCompletedEvent): void {
    for (const listener of [...listeners]) {
      try {
        listener(event)
      } catch (error) {
        LoggerService.error('DramaEpisodeProgressEventService', 'Episode completion listener failed', error)
      }
    }
  },
}
