import type { LessonItem, WordMediaFields } from '@/core/records/lesson'

export type LessonAudioRequest = Pick<WordMediaFields, 'filePath' | 'mediaUpdatedAt' | 'mediaType'> & {
  /** The key under which the result is found again. */
  voice: string
}

export type LessonAudioPreloadOptions = { priorityIndex?: number; priorityLookahead?: number }

type RequestOf = (media: WordMediaFields) => LessonAudioRequest[]

const requestOf: RequestOf = ({ voice, filePath, mediaUpdatedAt, mediaType }) => {
  const key = voice || filePath
  return key ? [{ voice: key, filePath, mediaUpdatedAt, mediaType }] : []
}

function getCardRequests(item: LessonItem): LessonAudioRequest[] {
  switch (item.screenType) {
    case 'letter_pronunciation':
    case 'Image_pronunciation':
    case 'Voice_quiz':
      return requestOf(item)
    case 'Conversation_Practice':
      return requestOf({ ...item, mediaType: item.mediaType ?? 'sentence' })
    case 'Listen_and_correct':
    case 'Image_quiz':
      return (item.options ?? []).flatMap((option) =>
        requestOf({
          voice: option.voice,
          filePath: option.filePath ?? item.filePath,
          mediaUpdatedAt: option.mediaUpdatedAt ?? item.mediaUpdatedAt,
          mediaType: (item.screenType === 'Image_quiz' && option.mediaType) || item.mediaType,
        }),
      )
    case 'Character_ordering':
      return requestOf({ ...item, voice: item.audioUrl })
    default:
      return []
  }
}

/** The cards that are shown first come first, then all others in their order. */
export function orderByPriority<T>(items: readonly T[], options: LessonAudioPreloadOptions = {}): T[] {
  const { priorityIndex = 0, priorityLookahead = 3 } = options
  const first = Math.max(0, Math.min(priorityIndex, items.length - 1))
  const end = first + Math.max(0, priorityLookahead) + 1
  return [...items.slice(first, end), ...items.slice(0, first), ...items.slice(end)]
}

/** The recordings of a lesson, each once, in the order in which they are needed. */
export function getAudioRequests(
  items: readonly LessonItem[],
  options?: LessonAudioPreloadOptions,
): LessonAudioRequest[] {
  const requests = new Map<string, LessonAudioRequest>()
  for (const request of orderByPriority(items, options).flatMap(getCardRequests))
    if (!requests.has(request.voice)) requests.set(request.voice, request)
  return [...requests.values()]
}

/** The name of a recording's file; a changed recording gets a new one. */
export const getAudioFileName = ({ voice, filePath, mediaUpdatedAt }: LessonAudioRequest): string =>
  `audio_${`${voice}_${filePath ?? ''}_${mediaUpdatedAt ?? 'unversioned'}`.replace(/[/:?=&%#@!+*'"<>|\\]/g, '_')}.mp3`
