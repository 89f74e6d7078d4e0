import type { TranslationMap } from '@/core/records/course'
import type { LineTranslations } from '@/courses/simulationRecords'
import type { PronunciationCompletion } from '@/speech/types'

export type HistoryLine = LineTranslations & { text: string; roman?: string }

export type SimulationSelection = HistoryLine & {
  /** Counted from 1. */
  optionIndex: number
  pronunciationResult?: PronunciationCompletion
}

/** One visit of a segment, with what the learner chose and said there. */
export type SimulationHistoryEntry = {
  segmentIndex: number
  startTime: number
  speakTime?: number
  endTime: number
  prompt: HistoryLine
  /** "user" or "ai"; none on a teaching segment. */
  speaker?: string
  /** Who is heard, when that isn't the simulation's character. */
  speakerName?: string
  speakerName_i18n?: TranslationMap
  selection?: SimulationSelection
}
