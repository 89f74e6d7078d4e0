export type { LessonContentParams } from '@/navigation/routeParamCoercion'

/** A picture that was fetched before the lesson opened. */
export type PreloadedImageEntry = { url: string | null; loaded: boolean }

/** A recording that was fetched before the lesson opened. */
export type PreloadedAudioEntry = {
  voice: string
  /** Null when no address could be found. */
  remoteUrl: string | null
  /** The file on the device, when there is a whole one. */
  localUri: string | null
  loaded: boolean
  error: boolean
}
