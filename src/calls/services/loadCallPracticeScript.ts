import { withTimeLimit } from '@/core/withTimeLimit'
import { CallPracticeProgressService } from '../callPracticeProgressService'
import { getCallDemoStorageObjectUrl } from '../model/callAssets'
import { type CallDemoScript, isCallDemoScript } from '../model/callScript'
import type { CallPracticeState } from '../model/practiceState'
import { fetchRecordings } from './callRecordings'
import { warnOfCall } from './warn'

export type LoadedCall = {
  dailyLimitReached: boolean
  /** What the call is recorded against; null when the backend couldn't be asked. */
  callScriptId: string | null
  /** Null: the built-in one is played. */
  script: CallDemoScript | null
}

const FILE_LIMIT_MS = 8000

async function fetchScript(url: string): Promise<CallDemoScript> {
  const response = await fetch(url)
  if (!response.ok) throw new Error(`HTTP ${response.status}`)
  const script: unknown = await response.json()
  if (!isCallDemoScript(script)) throw new Error('The file is no call script')
  return script
}

async function load(state: CallPracticeState | Promise<CallPracticeState>): Promise<LoadedCall> {
  const loaded: LoadedCall = { dailyLimitReached: false, callScriptId: null, script: null }
  let datasetUrl = ''
  try {
    const { canStartToday, nextScript } = await state
    if (!canStartToday || !nextScript) return { ...loaded, dailyLimitReached: true }
    loaded.callScriptId = nextScript.id
    datasetUrl = getCallDemoStorageObjectUrl({
      bucket: nextScript.storageBucket,
      path: nextScript.storagePath,
    })
    loaded.script = await withTimeLimit(fetchScript(datasetUrl), FILE_LIMIT_MS)
    void fetchRecordings(loaded.script)
  } catch (error) {
    warnOfCall('Using fallback call demo script', error, { datasetUrl })
  }
  return loaded
}

let ringing: { callId: string; loaded: Promise<LoadedCall> } | null = null

/** Loads a call while it rings. */
export function prepareCall(callId: string, state: CallPracticeState): void {
  ringing = { callId, loaded: load(state) }
}

/** What was prepared serves the call that rang, once; every other screen loads afresh. Never fails. */
export function loadCallPracticeScript(
  sessionId: string,
  callId: string | undefined,
  isBooked: boolean,
): Promise<LoadedCall> {
  const prepared = ringing
  ringing = null
  if (prepared && prepared.callId === callId) return prepared.loaded
  return load(CallPracticeProgressService.getState({ sessionId, isBooked }))
}
