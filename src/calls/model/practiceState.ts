import { isRecord } from '@/core/isRecord'

export type CallScriptRef = {
  id: string
  key: string
  datasetName: string
  storageBucket: string
  storagePath: string
  title: string | null
  order: number | null
}

export type CallPracticeState = {
  canStartToday: boolean
  completedToday: boolean
  characterCompletedCalls: number
  nextScript: CallScriptRef | null
  allScriptsCompleted: boolean
  lastCompletedLocalDate: string | null
}

const textOf = (value: unknown) => (typeof value === 'string' && value.trim()) || null
const numberOf = (value: unknown) => (typeof value === 'number' && Number.isFinite(value) ? value : null)
const booleanOf = (value: unknown) => (typeof value === 'boolean' ? value : null)

function readScriptRef(row: Record<string, unknown>): CallScriptRef | null {
  const id = textOf(row.next_script_id)
  const datasetName = textOf(row.next_dataset_name)
  const storageBucket = textOf(row.next_storage_bucket)
  const storagePath = textOf(row.next_storage_path)
  if (!id || !datasetName || !storageBucket || !storagePath) return null
  return {
    id,
    key: textOf(row.next_script_key) ?? id,
    datasetName,
    storageBucket,
    storagePath,
    title: textOf(row.next_title),
    order: numberOf(row.next_script_order),
  }
}

/** A column that is missing or of another type takes its default. */
export function readCallPracticeState(answer: unknown): CallPracticeState {
  const row = isRecord(answer) ? answer : {}
  const nextScript = readScriptRef(row)
  return {
    canStartToday: nextScript !== null && (booleanOf(row.can_start_today) ?? true),
    completedToday: booleanOf(row.completed_today) ?? false,
    characterCompletedCalls: Math.max(0, Math.floor(numberOf(row.character_completed_calls) ?? 0)),
    nextScript,
    allScriptsCompleted: booleanOf(row.all_scripts_completed) ?? nextScript === null,
    lastCompletedLocalDate: textOf(row.last_completed_local_date),
  }
}
