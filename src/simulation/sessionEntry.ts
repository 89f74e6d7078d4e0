import type { SimulationSessionEntryKind } from '@/courses/simulationRecords'

export type { SimulationSessionEntryKind }

type EntryFlags = { sessionEntryKind?: SimulationSessionEntryKind | null; useTeachingSegments?: boolean }

/** How a run was entered, and how it opens. */
export type SimulationSessionOpenIntent = {
  entryKind: SimulationSessionEntryKind
  isGuidedSceneEntry: boolean
  isTeachingPrelessonEntry: boolean
  useTeachingSegments: boolean
  skipSceneIntro: boolean
  showTeachingStartScreen: boolean
}

/** An address can't carry the kind; there the flag decides. */
export const resolveSimulationSessionEntryKind = (flags: EntryFlags): SimulationSessionEntryKind =>
  flags.sessionEntryKind || (flags.useTeachingSegments === true ? 'teaching_prelesson' : 'default')

export const isGuidedSceneSessionEntryKind = (kind: SimulationSessionEntryKind) => kind !== 'default'

export const isTeachingPrelessonSessionEntryKind = (kind: SimulationSessionEntryKind) =>
  kind === 'teaching_prelesson'

export function createSimulationSessionOpenIntent(
  flags: EntryFlags & { skipSceneIntro?: boolean; showTeachingStartScreen?: boolean },
): SimulationSessionOpenIntent {
  const entryKind = resolveSimulationSessionEntryKind(flags)
  return {
    entryKind,
    isGuidedSceneEntry: isGuidedSceneSessionEntryKind(entryKind),
    isTeachingPrelessonEntry: isTeachingPrelessonSessionEntryKind(entryKind),
    useTeachingSegments: flags.useTeachingSegments === true,
    skipSceneIntro: flags.skipSceneIntro === true,
    showTeachingStartScreen: flags.showTeachingStartScreen === true,
  }
}
