import { scripts } from '@/platform/scripts'

const fetchPlayer = () => import('hls.js')

export const playsStreams = (element: HTMLVideoElement): boolean =>
  element.canPlayType('application/vnd.apple.mpegurl') !== ''

if (!playsStreams(document.createElement('video'))) scripts.fetchAhead(fetchPlayer)

/** Plays an HLS stream in a browser that can't by itself. Returns the way to end that. */
export function attachStream(element: HTMLVideoElement, url: string, onError: (message: string) => void) {
  let isDetached = false
  let destroy = () => {}
  fetchPlayer()
    .then(({ default: Hls }) => {
      if (isDetached) return
      if (!Hls.isSupported()) return onError('This browser cannot play streams')
      const hls = new Hls()
      destroy = () => hls.destroy()
      hls.on(Hls.Events.ERROR, (_, { fatal, details }) => {
        if (fatal) onError(`The stream failed: ${details}`)
      })
      hls.loadSource(url)
      hls.attachMedia(element)
    })
    .catch(() => {
      if (!isDetached) onError('The stream player could not be fetched')
    })
  return () => {
    isDetached = true
    destroy()
  }
}
