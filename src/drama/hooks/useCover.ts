import { useLayoutEffect } from 'react'
import type { DramaCover } from '../model/playerState'
import type { EpisodeRun } from './useEpisodeRun'

/** Keeps the film still for as long as something lies over it; afterwards it does what it did before. */
export function useCover({ send }: EpisodeRun, cover: DramaCover, isOn: boolean) {
  useLayoutEffect(() => send({ type: 'cover', cover, isOn }), [send, cover, isOn])
}
