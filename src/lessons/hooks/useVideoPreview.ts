import { useQuery } from '@tanstack/react-query'
import { getSegmentTranslation, type TranslatedSegment } from '@/core/contentTranslation'
import { LoggerService } from '@/core/loggerService'
import { queryKeys, STALE_TIME } from '@/core/queryKeys'
import { readRow } from '@/core/readRows'
import { TranslationsSchema } from '@/core/recordSchemas'
import { list, number, optional, row, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'

const CATEGORY = 'VideoPreviewModal'

export type PreviewLine = TranslatedSegment & {
  text: string
  roman?: string | null
  startTime: number
  endTime: number
}
type Preview = { lines: PreviewLine[]; channelUrl: string | null }

const translated = optional(text)
const PreviewSchema = row({
  subtitles_data: optional(
    list(
      row({
        text,
        roman: optional(text),
        startTime: number,
        endTime: number,
        en: translated,
        ja: translated,
        es: translated,
        de: translated,
        fr: translated,
        'zh-TW': translated,
        en_i18n: TranslationsSchema,
      }),
    ),
  ),
  channel_url: optional(text),
})

async function readPreview(videoId: string): Promise<Preview> {
  const query = SupabaseService.getClient()
    .from('video_subtitles')
    .select('subtitles_data, channel_url')
    .eq('video_id', videoId)
  try {
    const found = await readRow(PreviewSchema, query, `${CATEGORY}.readPreview`)
    return { lines: found?.subtitles_data ?? [], channelUrl: found?.channel_url || null }
  } catch (error) {
    LoggerService.error(CATEGORY, 'Error fetching subtitles', error, { videoId })
    throw error
  }
}

/** The timed lines of a clip and where to find it outside the app. Without them it plays all the same. */
export function useVideoPreview(videoId: string): Preview {
  const { data } = useQuery({
    queryKey: queryKeys.videoSubtitles.byVideoId(videoId),
    queryFn: () => readPreview(videoId),
    staleTime: STALE_TIME.LESSONS,
    retry: false,
  })
  return data ?? { lines: [], channelUrl: null }
}

/** What is said at a moment, in Korean and in the learner's language. */
export function getLineAt(lines: readonly PreviewLine[], seconds: number) {
  const line = lines.find(({ startTime, endTime }) => seconds >= startTime && seconds < endTime)
  return line ? { ...line, translation: getSegmentTranslation(line) } : null
}
