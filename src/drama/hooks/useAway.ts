import { useIsFocused } from 'expo-router'
import { useEffect, useState } from 'react'
import { appState } from '@/platform/appState'
import { useCover } from './useCover'
import type { EpisodeRun } from './useEpisodeRun'

/** No story goes on unseen. Whoever comes back from another app finds it waiting at the play button. */
export function useAway(run: EpisodeRun) {
  const { send } = run
  const isFocused = useIsFocused()
  const [isActive, setActive] = useState(() => appState.current() === 'active')
  useEffect(
    () =>
      appState.on((name) => {
        if (name !== 'active') send({ type: 'pause' })
        setActive(name === 'active')
      }),
    [send],
  )
  useCover(run, 'away', !isFocused || !isActive)
  return { isFocused }
}
