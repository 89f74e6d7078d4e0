import { handOverPlaybackSettings } from '@/core/learningPlaybackSettings'
import { openStore } from '@/platform/keyValueStore'
import { type CategoryId, isValidCategoryId } from '../model/categories'

/** The learning playback settings write their speed here too. */
const store = openStore('dede-vu-video-preferences', { encrypted: true })

export function readClipSpeed(): number {
  handOverPlaybackSettings()
  return store.getNumber('playback_rate') || 1
}
export const writeClipSpeed = (speed: number) => store.set('playback_rate', speed)

export function readClipTopic(): CategoryId | null {
  const stored = store.getString('clip_topic')
  return isValidCategoryId(stored) ? stored : null
}
export const writeClipTopic = (topic: CategoryId | null) => store.set('clip_topic', topic ?? '')
