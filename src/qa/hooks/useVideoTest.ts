/*
 * Drives a film player for one test video and turns its progress into short status texts. The
 * source is settled once, as the module loads: a direct address goes straight into the film, while
 * a playback id is first exchanged for a signed address. Film events refresh the player snapshot
 * that the screen reads and that `toggle` decides by.
 */
import { useEffect, useRef, useState } from 'react'
import { LoggerService } from '@/core/loggerService'
import { messageOf } from '@/core/messageOf'
import { getDramaPlaybackUrl } from '@/drama/services/dramaRuntimeService'
import { useFilm } from '@/platform/film/useFilm'
import { resolvePlaybackSource } from '../model/playbackSource'
import { testVideo } from '../services/qaSettings'

const CATEGORY = 'MuxVideoDevScreen'
const source = resolvePlaybackSource(testVideo.playbackUrl)
const { playbackId } = source
const videoId = testVideo.id ?? playbackId ?? 'zuvo-mux-dev-video'

/** Plays the test film the way a drama gets its signed address, and keeps what happened last. */
export function useVideoTest() {
  const [lastEvent, setLastEvent] = useState('Ready')
  const [access, setAccess] = useState(source.url ? 'Direct HLS' : 'Waiting for signed URL')
  const [url, setUrl] = useState(source.url)
  // A ref, since the mark must outlast renders without causing one: a film that loads again is not
  // logged twice.
  const hasLoggedReady = useRef(false)

  // The listener uses `setPlayer`, declared below it, so it may run only once this render has
  // passed that declaration.
  const film = useFilm({ progressInterval: 250 }, ({ type }) => {
    setPlayer(film.state())
    if (type === 'firstFrame') setLastEvent('First frame rendered')
    if (type !== 'loaded' || hasLoggedReady.current) return
    hasLoggedReady.current = true
    LoggerService.info(CATEGORY, 'Player is ready', { playbackId, videoId })
  })
  const [player, setPlayer] = useState(() => film.state())

  useEffect(() => {
    let isOpen = true
    async function loadSignedPlaybackUrl(id: string) {
      setAccess('Fetching signed URL')
      setLastEvent('Fetching signed playback URL')
      try {
        const signed = await getDramaPlaybackUrl({ playbackId: id, playbackPolicy: 'signed' })
        // Leaving during the fetch skips the load altogether. A load that another one replaced
        // must not write its address and status over the newer one's.
        if (!isOpen || (await film.load(signed)) === 'replaced') return
        setUrl(signed)
        setAccess('Signed HLS via mux-playback-token')
        setLastEvent('Signed playback URL loaded')
      } catch (error) {
        if (!isOpen) return
        LoggerService.error(CATEGORY, 'Failed to load signed playback URL', error)
        setAccess('Signed URL failed')
        setLastEvent(messageOf(error, 'Unknown signed URL error'))
      }
    }
    if (source.url === undefined) void loadSignedPlaybackUrl(source.playbackId)
    // The status line tells of a failure.
    else film.load(source.url).catch(() => {})
    return () => {
      isOpen = false
    }
  }, [film])

  return {
    film,
    player,
    lastEvent,
    access,
    url,
    playbackId,
    videoId,
    title: testVideo.title ?? 'Zuvo Mux Dev Playback',
    async toggle() {
      if (!player.isPlaying)
        return setLastEvent((await film.play()) === 'played' ? 'Playing' : 'Could not play')
      film.pause()
      setLastEvent('Paused')
    },
    restart() {
      void film.seek(0)
      setLastEvent('Restarted')
    },
  }
}
