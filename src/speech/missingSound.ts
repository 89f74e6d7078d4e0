import type { AudioPlayer } from '@/platform/audio/types'

const listeners = new Set<() => void>()

/** A recording that the learner was to hear can't be had. */
export function tellSoundMissing(): void {
  for (const listener of listeners) listener()
}

/** After a play that failed: one that was merely refused, as while the microphone listens, isn't missing. */
export function tellIfSoundMissing(player: AudioPlayer): void {
  if (player.currentStatus.playbackState === 'error') tellSoundMissing()
}

/** Returns the way to stop listening. */
export function onSoundMissing(listener: () => void): () => void {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}
