import { alphabetProgressEventEmitter } from '@/hangul/alphabetProgressEvents'
import { recordEnding } from '@/learner/endings'

// A traced letter is a small lesson of its own. One can be done before the app's background work has started.
alphabetProgressEventEmitter.onPractised(({ userId, source }) => {
  if (source === 'tracing') recordEnding(userId)
})
