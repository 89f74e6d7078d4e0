import { useEffect, useImperativeHandle, useLayoutEffect } from 'react'
import { StyleSheet } from 'react-native'
import { useLatestRef } from '@/core/useLatestRef'
import { FilmView } from '@/platform/film'
import { useFilm } from '@/platform/film/useFilm'
import { getClipFilmUrl } from './addresses'
import type { HostedClipProps } from './types'

/** A film that has ended or is moved stands still for a moment, too. */
const STOPPED_MS = 300

/** A clip from the backend's storage. */
export function StoredClip({ ref, ...props }: HostedClipProps) {
  const { clipId, isPlaying, rate } = props
  const latest = useLatestRef(props)
  const film = useFilm(undefined, ({ type }) => {
    if (type === 'loaded') props.onReady()
    if (type === 'ended') props.onEnded()
    if (type === 'error') props.onError()
  })

  // A load that fails is told as an event too.
  useEffect(() => void film.load(getClipFilmUrl(clipId)).catch(() => {}), [film, clipId])
  useEffect(() => film.setRate(rate), [film, rate])
  // Before the screen is drawn: a tapped word has no frame to lose.
  useLayoutEffect(() => {
    if (!isPlaying) return
    let isWanted = true
    let timer: ReturnType<typeof setTimeout> | undefined
    void film.play().then((outcome) => {
      if (isWanted && outcome === 'failed' && film.state().status === 'ready') latest.current.onRefused()
    })
    // The system stops it for a phone call, or when earphones are pulled out.
    const stopListening = film.on(() => {
      clearTimeout(timer)
      timer = setTimeout(() => {
        const { status, isPlaying, isBuffering, isSeeking, hasEnded } = film.state()
        if (status === 'ready' && !isPlaying && !isBuffering && !isSeeking && !hasEnded)
          latest.current.onRefused()
      }, STOPPED_MS)
    })
    return () => {
      isWanted = false
      clearTimeout(timer)
      stopListening()
      film.pause()
    }
  }, [film, isPlaying, latest])

  useImperativeHandle(
    ref,
    () => ({
      // A player that is moved to the start of a line may answer with a microsecond less.
      time: () => Math.round(film.state().currentTime * 1000) / 1000,
      async seekTo(seconds) {
        const { hasEnded } = film.state()
        await film.seek(seconds)
        if (hasEnded && latest.current.isPlaying) void film.play()
      },
    }),
    [film, latest],
  )
  return <FilmView film={film} style={StyleSheet.absoluteFill} />
}
