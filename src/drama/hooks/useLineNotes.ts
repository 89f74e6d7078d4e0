import { useState } from 'react'
import type { DramaNotesTab } from '../components/DramaLineNotesSheet'
import type { DramaTracking } from '../services/dramaTracking'
import type { DramaResolvedLineGuide } from '../types'
import { useCover } from './useCover'
import { describeSegment } from './useEpisodeReports'
import type { EpisodeRun } from './useEpisodeRun'

type OpenNotes = {
  /** A character's line, or the one that the learner practises. */
  source: 'ai' | 'user'
  lineKey: string
  guide: DramaResolvedLineGuide
  segmentKey: string
  tab: DramaNotesTab
  openedAtMs: number
}

/** The notes of one line; the film waits while they are open. */
export function useLineNotes(run: EpisodeRun, tracking: DramaTracking) {
  const [notes, setNotes] = useState<OpenNotes | null>(null)
  useCover(run, 'notes', notes !== null)
  const describe = ({ source, lineKey, segmentKey }: OpenNotes) => ({
    guide_source: source,
    line_key: lineKey,
    segment_key: segmentKey,
  })

  return {
    notes,
    open(source: OpenNotes['source'], lineKey: string, guide: DramaResolvedLineGuide) {
      const state = run.read()
      const { segmentKey } = state.visit
      const opened: OpenNotes = { source, lineKey, guide, segmentKey, tab: 'chunks', openedAtMs: Date.now() }
      setNotes(opened)
      tracking.trackGuideOpened({
        ...describeSegment(state),
        ...describe(opened),
        occurred_at_ms: Math.round(state.timeMs),
        chunks_count: guide.chunks.length,
        grammar_count: guide.grammar.length,
        vocab_count: guide.vocab.length,
        has_chunks: guide.chunks.length > 0,
        has_grammar: guide.grammar.length > 0,
        has_vocab: guide.vocab.length > 0,
      })
    },
    selectTab(tab: DramaNotesTab) {
      if (!notes || tab === notes.tab) return
      setNotes({ ...notes, tab })
      tracking.trackGuideTabSelected({ ...describe(notes), previous_tab: notes.tab, selected_tab: tab })
    },
    close() {
      if (!notes) return
      setNotes(null)
      const duration_ms = Math.max(0, Date.now() - notes.openedAtMs)
      tracking.trackGuideClosed({ ...describe(notes), active_tab: notes.tab, duration_ms })
    },
  }
}

export type LineNotes = ReturnType<typeof useLineNotes>
