import { useQuery } from '@tanstack/react-query'
import { getSegmentTranslation, type TranslatedSegment } from '@/core/contentTranslation'
import { LoggerService } from '@/core/loggerService'
import { queryKeys, STALE_TIME } from '@/core/queryKeys'
import { SupabaseService } from '@/core/supabaseService'

const CATEGORY = 'VideoPreviewModal'

export type PreviewLine = TranslatedSegment & {
  id: string
  text: string
  roman?: string
  startTime: number
  endTime: number
}
type Preview = { lines: PreviewLine[]; channelUrl: string | null }

async function readPreview(videoId: string): Promise<Preview> {
  const { data, error } = await SupabaseService.getClient()
    .from('video_subtitles')
    .select('subtitles_data, channel_url')
    .eq('video_id', videoId)
    .single()
  if (error) {
    LoggerService.error(CATEGORY, 'Error fetching subtitles', error, { videoId })
    throw error
  }
  return { lines: (data.subtitles_data ?? []) as PreviewLine[], channelUrl: data.channel_url || null }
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
