/*
 * Ties a simulation runner to a React screen. The runner is made once and holds the state; the
 * screen subscribes to it, tells it when it is away, and carries out its commands through
 * `perform`. Mounting claims playback and starts the runner, and unmounting gives the claim back
 * and releases the runner a moment later.
 */
import { useIsFocused } from 'expo-router'
import { useEffect, useRef, useState, useSyncExternalStore } from 'react'
import { AudioSessionManager } from '@/core/audio/audioSessionManager'
import { useLatestRef } from '@/core/useLatestRef'
import { appState } from '@/platform/appState'
import type { SimulationStep } from '../model/simulationRun'
import type { SimulationState } from '../model/simulationState'
import {
  createSimulationRunner,
  type ScreenCommand,
  type SimulationRunner,
} from '../services/simulationRunner'

const isInBackground = () => appState.current() !== 'active'

/** One run for the life of the screen. It stands still while the screen can't be seen. */
export function useSimulationRun(
  begin: () => SimulationStep,
  perform: (command: ScreenCommand, state: SimulationState, send: SimulationRunner['send']) => void,
) {
  // The runner lives longer than one render, so its commands go through this ref to the latest
  // `perform`.
  const performer = useLatestRef(perform)
  const [runner] = useState(() => {
    // The callback uses `own`, so `createSimulationRunner` must not call it before it has
    // returned.
    const own: SimulationRunner = createSimulationRunner(begin(), (command, state) =>
      performer.current(command, state, own.send),
    )
    return own
  })
  const state = useSyncExternalStore(runner.subscribe, runner.getState)
  // Looks like a ref but asks the projector at each read, so the time is current without a render.
  const [currentTimeRef] = useState(() => ({
    get current() {
      return runner.projector.getTime()
    },
  }))

  const isHidden = useSyncExternalStore(appState.on, isInBackground)
  // Either reason is enough: another screen in front, or an app that isn't active.
  const isAway = !useIsFocused() || isHidden
  useEffect(() => runner.send({ type: 'SET_AWAY', isAway }), [runner, isAway])

  const release = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => {
    // React may take a screen down and put it up again at once; the players survive that.
    clearTimeout(release.current)
    const releaseClaim = AudioSessionManager.acquirePlayback({ reason: 'video-simulation-screen:active' })
    runner.start()
    return () => {
      releaseClaim()
      // The timer leaves room for an immediate remount, which clears it before the release runs.
      release.current = setTimeout(runner.release)
    }
  }, [runner])

  return { state, send: runner.send, projector: runner.projector, currentTimeRef }
}
