/*
 * Stores where a run stands, so that a reload can resume it. One record serves all openings and
 * carries the `opening` it belongs to; reading and removing both check that name. The first effect
 * writes the place, the second marks it once the run is over, and the third removes it on leaving.
 */
import { useEffect } from 'react'
import { absent, boolean, list, number, row, type Schema, text } from '@/core/schema'
import { storedRecord } from '@/core/storedRecord'
import { useLatestRef } from '@/core/useLatestRef'
import { withoutRecording } from '../model/history'
import { isOver } from '../model/simulationRun'
import type { RunPlace, SimulationState } from '../model/simulationState'

const Visit = row({ segmentIndex: number, startTime: number, endTime: number, prompt: row({ text }) })
const StoredPlace: Schema<{ opening: string; place: RunPlace }> = row({
  opening: text,
  place: row({
    segmentIndex: number,
    history: list(Visit),
    selectedTeachingIndexes: list(number),
    isEndKept: absent(boolean),
  }),
})

/**
 * Opened anew for each use, so nothing is read while the module loads.
 */
const record = () => storedRecord(StoredPlace, 'dede-vu-simulation-run-place')

/** Where this very opening of a run stood before its page was reloaded. */
export function readRunPlace(opening: string): RunPlace | undefined {
  const stored = record().read()
  return stored?.opening === opening ? stored.place : undefined
}

/** Keeps the place while the run plays. A screen that is left takes it along; a reload doesn't. */
export function useRunPlace(opening: string, state: SimulationState): void {
  const latest = useLatestRef(state)
  const isPlaying = state.metadata !== null && state.simulationPhase === 'active'
  // Zero while nothing plays, which leaves a stored place untouched. The count is the trigger, so
  // the place is written when a visit is added and not at each change of state.
  const visitCount = isPlaying ? state.history.length : 0
  useEffect(() => {
    if (visitCount === 0) return
    const { currentSegmentIndex: segmentIndex, history, selectedTeachingIndexes, rules } = latest.current
    // Carried over from the resumed place, or this write would lose the mark.
    const isEndKept = rules.place?.isEndKept
    const before = history.slice(0, -1).map(withoutRecording)
    record().write({ opening, place: { segmentIndex, history: before, selectedTeachingIndexes, isEndKept } })
  }, [opening, visitCount, latest])

  const isEndKept = isOver(state)
  useEffect(() => {
    const place = isEndKept && readRunPlace(opening)
    if (place) record().write({ opening, place: { ...place, isEndKept } })
  }, [opening, isEndKept])

  useEffect(
    () => () => {
      // The record may meanwhile belong to another opening, which must keep it.
      if (readRunPlace(opening)) record().remove()
    },
    [opening],
  )
}
