/** Where the learner stands in the episode that plays. */
export type DramaEpisodeLifecycleSnapshot = {
  appScreenName: 'DramaEpisode'
  activeEpisodeId?: string | null
  dramaId?: string | null
  entrySource: 'onboarding' | 'library' | 'story' | 'unknown'
  episodeId: string
  locale?: string | null
  routeMode: 'episode' | 'legacy-drama'
  routeSegmentId?: string | null
  episodeStartedAtMs: number
  episodeElapsedMs: number
  isPlaybackManuallyPaused: boolean
  isPronunciationPracticeVisible: boolean
  /** Position in the segment. */
  occurredAtMs: number
  playerStatus: string
  selectedChoiceCount: number
  segmentDurationMs: number
  segmentIndex: number | null
  segmentKey: string
}

let active: DramaEpisodeLifecycleSnapshot | null = null

export const getActiveDramaEpisodeLifecycleSnapshot = () => active

export function setActiveDramaEpisodeLifecycleSnapshot(snapshot: DramaEpisodeLifecycleSnapshot) {
  active = snapshot
}

/** With an id, only the snapshot of that episode goes. */
export function clearActiveDramaEpisodeLifecycleSnapshot(episodeId?: string) {
  if (!episodeId || active?.episodeId === episodeId) active = null
}
