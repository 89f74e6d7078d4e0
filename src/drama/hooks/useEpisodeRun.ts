import { useEffect, useState } from 'react'
import { useLatestRef } from '@/core/useLatestRef'
import { useFilm } from '@/platform/film/useFilm'
import type { EpisodePlace } from '../model/episodePlace'
import {
  type DramaPlayerCommand,
  type DramaPlayerEvent,
  type DramaPlayerStep,
  episodeStep,
  startEpisode,
} from '../model/episodeRun'
import { type DramaPlayerState, looksTheSame, shouldPlay } from '../model/playerState'
import { getDramaPlaybackUrl } from '../services/dramaRuntimeService'
import { FilmStage } from '../services/filmStage'
import type { DramaRuntimePayload } from '../types'

export type EpisodeObserver = {
  /** After every step, also those that only move the clock. */
  onState: (state: DramaPlayerState) => void
  perform: (command: Exclude<DramaPlayerCommand, { type: 'show' }>, state: DramaPlayerState) => void
}

/**
 * Plays an episode: feeds its rules with what the film and the learner do, and has the film obey them. A loop of
 * its own, not `core/useRun.ts`: the film comes first, whatever else follows from a step.
 */
export function useEpisodeRun(
  payload: DramaRuntimePayload,
  episodeId: string | null,
  { playbackSpeed, listeningModeEnabled }: { playbackSpeed: number; listeningModeEnabled: boolean },
  observer: EpisodeObserver,
  place: EpisodePlace | null = null,
) {
  const filmA = useFilm()
  const filmB = useFilm()
  const [first] = useState(() => startEpisode(payload, episodeId, listeningModeEnabled, place))
  const [state, setState] = useState(first.state)
  const [front, setFront] = useState(filmA)
  const [isBuffering, setBuffering] = useState(false)
  const outside = useLatestRef(observer)

  const [run] = useState(() => {
    let current = first.state
    let isOpen = false
    const carryOut = ({ state: next, commands }: DramaPlayerStep) => {
      const before = current
      current = next
      // The film first: it must not wait for the screen to be drawn.
      for (const command of commands) if (command.type === 'show') void stage.show(command)
      stage.setPlaying(isOpen && shouldPlay(next))
      if (!looksTheSame(before, next)) setState(next)
      outside.current.onState(next)
      for (const command of commands) if (command.type !== 'show') outside.current.perform(command, next)
    }
    const send = (event: DramaPlayerEvent) => carryOut(episodeStep(current, event))
    const films = [filmA, filmB] as const
    const stage = new FilmStage(films, {
      getUrl: getDramaPlaybackUrl,
      send,
      onFront: setFront,
      onBuffering: setBuffering,
    })
    return {
      films,
      send,
      /** The state of this very moment, whose clock is ahead of what is drawn. */
      read: () => current,
      open() {
        isOpen = true
        const close = stage.open()
        carryOut({ state: current, commands: first.commands })
        return () => {
          isOpen = false
          close()
        }
      },
    }
  })

  useEffect(() => run.open(), [run])
  useEffect(() => {
    for (const film of run.films) film.setRate(playbackSpeed)
  }, [run, playbackSpeed])
  useEffect(() => run.send({ type: 'studyMode', isOn: listeningModeEnabled }), [run, listeningModeEnabled])

  return { state, send: run.send, read: run.read, films: run.films, front, isBuffering }
}

export type EpisodeRun = ReturnType<typeof useEpisodeRun>
