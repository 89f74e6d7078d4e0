import { lessonAudioFiles } from '@/lessons/lessonAudioFiles'

/** An address ends with its file's version, so a new version is another file. */
const keyOf = (kind: 'main' | 'option', url: string) =>
  `simulation-${kind}-audio-${encodeURIComponent(url).replaceAll('%', '_').slice(-120)}.${kind === 'main' ? 'm4a' : 'mp3'}`

const filesOf = (kind: 'main' | 'option') => ({
  /** The copy on this device, if there is one or it is being made. */
  find: async (url: string) => (url.startsWith('http') ? lessonAudioFiles.find(keyOf(kind, url)) : url),
  /** The copy on this device, made when there is none; null when it can't be had. */
  fetch: async (url: string) =>
    url.startsWith('http') ? lessonAudioFiles.fetch(keyOf(kind, url), url) : url,
  /** For a copy that won't play. */
  drop: (url: string) => lessonAudioFiles.drop(keyOf(kind, url)),
})

/** The sound of a film or of a teaching clip. */
export const mainAudioFiles = filesOf('main')
/** The recordings of the replies. */
export const optionAudioFiles = filesOf('option')
