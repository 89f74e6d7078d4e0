import { useEffect } from 'react'
import { row, type Schema, text } from '@/core/schema'
import { storedRecord } from '@/core/storedRecord'
import { type EpisodePlace, episodePlaceSchema, toEpisodePlace } from '../model/episodePlace'
import type { EpisodeRun } from './useEpisodeRun'

const StoredPlace: Schema<{ opening: string; place: EpisodePlace }> = row({
  opening: text,
  place: episodePlaceSchema,
})

const record = () => storedRecord(StoredPlace, 'dede-vu-episode-place')

/** Where this very opening of an episode stood before its page was reloaded. */
export function readEpisodePlace(opening: string | null): EpisodePlace | null {
  const stored = opening ? record().read() : null
  return stored?.opening === opening ? stored.place : null
}

/** Keeps the place with each step that the learner takes. A screen that is left takes it along; a reload doesn't. */
export function useEpisodePlace(opening: string | null, { state, read }: EpisodeRun): void {
  const { visit, status } = state
  const isOver = status === 'complete'
  // biome-ignore lint/correctness/useExhaustiveDependencies: a step changes the visit or ends it
  useEffect(() => {
    const place = toEpisodePlace(read())
    if (opening && place) record().write({ opening, place })
  }, [opening, read, visit, isOver])

  useEffect(
    () => () => {
      if (readEpisodePlace(opening)) record().remove()
    },
    [opening],
  )
}
