import type { LineTranslations, SimulationOption, SimulationSegment } from '@/courses/simulationRecords'
import type { PronunciationCompletion } from '@/speech/types'
import type { HistoryLine, SimulationHistoryEntry } from './historyEntry'
import { isTeachingSegment } from './segmentClock'

type History = SimulationHistoryEntry[]

function toLine(text: string, line: LineTranslations & { roman?: string }): HistoryLine {
  const { en, ja, es, de, fr, en_i18n, roman } = line
  return { text, en, ja, es, de, fr, 'zh-TW': line['zh-TW'], en_i18n, roman }
}

export const buildHistoryEntry = (
  segmentIndex: number,
  segment: SimulationSegment,
): SimulationHistoryEntry => ({
  segmentIndex,
  startTime: segment.startTime,
  speakTime: segment.speakTime,
  endTime: segment.endTime,
  prompt: toLine(segment.sentence, segment),
  speaker: isTeachingSegment(segment) ? undefined : (segment.speaker ?? 'ai'),
  speakerName: segment.speakerName,
  speakerName_i18n: segment.speakerName_i18n,
})

const changeLast = (history: History, change: (entry: SimulationHistoryEntry) => SimulationHistoryEntry) =>
  history.map((entry, place) => (place === history.length - 1 ? change(entry) : entry))

/** A new choice replaces the one before, together with its result. */
export const appendSelectionToHistory = (history: History, option: SimulationOption, optionIndex: number) =>
  changeLast(history, (entry) => ({
    ...entry,
    selection: { ...toLine(option.label || option.sentence || '', option), optionIndex },
  }))

export const appendPronunciationResultToHistory = (history: History, result: PronunciationCompletion) =>
  changeLast(history, (entry) =>
    entry.selection ? { ...entry, selection: { ...entry.selection, pronunciationResult: result } } : entry,
  )

/** The learner's recording lasts only as long as the page that made it. */
export function withoutRecording(entry: SimulationHistoryEntry): SimulationHistoryEntry {
  const { selection } = entry
  if (!selection?.pronunciationResult) return entry
  const pronunciationResult = { ...selection.pronunciationResult, userAudioUri: undefined }
  return { ...entry, selection: { ...selection, pronunciationResult } }
}
