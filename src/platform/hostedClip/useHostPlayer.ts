import { useCallback, useEffect, useImperativeHandle, useRef } from 'react'
import { useLatestRef } from '@/core/useLatestRef'
import { wait } from '@/core/wait'
import { hear, tell } from './hostMessages'
import type { HostedClipProps } from './types'

const ENDED = 0
const PLAYING = 1
/** The host doesn't say when it has moved. */
const SEEK_MS = 100

/** Steers the host's player through `send`, and returns what takes the frame's messages. */
export function useHostPlayer({ ref, ...props }: HostedClipProps, send: (message: string) => void) {
  const { isPlaying, rate } = props
  const latest = useLatestRef(props)
  // The host tells its time a few times a second; in between it is reckoned.
  const clock = useRef({ seconds: 0, at: 0, isRunning: false })
  const time = useCallback(() => {
    const { seconds, at, isRunning } = clock.current
    return seconds + (isRunning ? ((Date.now() - at) / 1000) * latest.current.rate : 0)
  }, [latest])
  const setClock = useCallback((seconds: number, isRunning = clock.current.isRunning) => {
    clock.current = { seconds, at: Date.now(), isRunning }
  }, [])

  useEffect(() => send(tell(isPlaying ? 'playVideo' : 'pauseVideo')), [send, isPlaying])
  useEffect(() => send(tell('setPlaybackRate', rate)), [send, rate])
  useImperativeHandle(
    ref,
    () => ({
      time,
      async seekTo(seconds) {
        send(tell('seekTo', seconds, true))
        setClock(seconds)
        await wait(SEEK_MS)
      },
    }),
    [send, time, setClock],
  )

  return useCallback(
    (message: unknown) => {
      const { event, info } = hear(message)
      const told = (info as { currentTime?: unknown } | null | undefined)?.currentTime
      if (event === 'infoDelivery' && typeof told === 'number') setClock(told)
      if (event === 'onStateChange') setClock(time(), info === PLAYING)
      if (event === 'onStateChange' && info === ENDED) latest.current.onEnded()
      if (event === 'onAutoplayBlocked') latest.current.onRefused()
      if (event === 'onError') latest.current.onError()
      if (event !== 'onReady') return
      send(tell('setPlaybackRate', latest.current.rate))
      latest.current.onReady()
    },
    [send, time, setClock, latest],
  )
}
