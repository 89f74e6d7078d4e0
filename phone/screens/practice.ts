import { seen, touch } from '../harness/screen'
import { isListening } from '../native/recognizer'

/** One step in the practice that opens over a film. False when none is open. */
export function speakOrGoOn(): boolean {
  if (!seen('modal-simulation-pronunciation')) return false
  const ways = [
    'simulation-pronunciation-coach-dismiss-layer',
    'btn-simulation-pronunciation-next',
    'btn-simulation-pronunciation-record',
  ]
  if (!isListening()) ways.some((way) => touch(seen(way)))
  return true
}
