import { soundsByItself } from '@/core/lessonItems'
import type { LessonItem, LessonItemOf, WordMediaFields } from '@/core/records/lesson'

export type LessonAudioSource = Pick<WordMediaFields, 'filePath' | 'mediaUpdatedAt' | 'mediaType'> & {
  /** A voice key, a storage path or a full address; null when there is nothing to play. */
  voiceId: string | null
}

const SILENT: LessonAudioSource = { voiceId: null }

/** The option whose word is heard: the right one. */
function findSpokenOption({ answer, options }: LessonItemOf<'Listen_and_correct'>) {
  const wanted = answer?.trim()
  if (!wanted || !options?.length) return undefined
  return (
    options.find((option) => option.word === answer) ??
    options.find((option) => option.word.trim().toLowerCase() === wanted.toLowerCase())
  )
}

/** Where the recording of a card lies. */
export function getAudioSource(item: LessonItem | null): LessonAudioSource {
  if (!item) return SILENT
  const { filePath, mediaUpdatedAt, mediaType } = item
  switch (item.screenType) {
    case 'Listen_and_correct': {
      const option = findSpokenOption(item)
      if (!option) return SILENT
      return {
        voiceId: option.voice || option.filePath || filePath || null,
        filePath: option.filePath ?? filePath,
        mediaUpdatedAt: option.mediaUpdatedAt ?? mediaUpdatedAt,
        mediaType,
      }
    }
    case 'Character_ordering':
      return { voiceId: item.audioUrl || filePath || null, filePath, mediaUpdatedAt, mediaType }
    default:
      return { voiceId: item.voice || null, filePath, mediaUpdatedAt, mediaType }
  }
}

/** Whether the card plays its recording by itself when it is shown. */
export function hasAudio(item: LessonItem | null): boolean {
  if (!item || !soundsByItself(item)) return false
  if (item.screenType === 'Character_ordering')
    return Boolean(item.audioUrl || (item.filePath && item.mediaUpdatedAt))
  return getAudioSource(item).voiceId !== null
}
