/*
 * Loads categories, subcategories and simulations as one query result and keeps it fresh. The
 * query waits until the learner's character access is known, then runs on mount and on each focus
 * of the screen. `reload` and the focus effect fetch quietly, while `refresh` also raises a flag
 * for the view.
 */
import { useQuery } from '@tanstack/react-query'
import { useFocusEffect } from 'expo-router'
import { useCallback, useState } from 'react'
import { needCharacterList } from '@/characters/characterListQuery'
import { useCharacterAccess } from '@/characters/useCharacterAccess'
import { useAppStore } from '@/core/useAppStore'
import type { SimulationLibrary } from '../model/libraryLists'
import {
  getAllSimulations,
  getCategories,
  getSimulationsWithProgress,
  getSubcategories,
  type SimulationListOptions,
} from '../services/simulationLists'

async function loadLibrary(
  userId: string | undefined,
  options: SimulationListOptions,
): Promise<SimulationLibrary> {
  // Skipped for the standalone list, which doesn't filter by character.
  if (options.accessibleCharacterIds) await needCharacterList()
  const [categories, subcategories, simulations] = await Promise.all([
    getCategories(),
    getSubcategories(),
    userId ? getSimulationsWithProgress(userId, options) : getAllSimulations(options),
  ])
  return { categories, subcategories, simulations }
}

/** The simulations that the learner may play, read anew whenever the screen comes to the front. */
export function useSimulationLibrary({ standaloneOnly = false } = {}) {
  const userId = useAppStore((store) => store.userProfile?.id)
  const { accessibleCharacterIds, isLoading: isAccessLoading } = useCharacterAccess()
  const options: SimulationListOptions = standaloneOnly
    ? { surfaceTypes: ['standalone'] }
    : { accessibleCharacterIds }
  // `options` is part of the key, so a change in the accessible characters loads another list.
  const { data, isError, refetch } = useQuery({
    queryKey: ['simulations', 'library', userId, options],
    queryFn: () => loadLibrary(userId, options),
    enabled: !isAccessLoading,
    // A failure is shown at once, with its button.
    networkMode: 'always',
    retry: false,
  })
  useFocusEffect(
    useCallback(() => {
      // With `cancelRefetch: false` a fetch that is under way is joined and not started over, as
      // on the first focus.
      if (!isAccessLoading) void refetch({ cancelRefetch: false })
    }, [isAccessLoading, refetch]),
  )

  const [isRefreshing, setRefreshing] = useState(false)
  const refresh = async () => {
    setRefreshing(true)
    // `refetch` resolves even when the query fails, so the flag is lowered in either case.
    await refetch()
    setRefreshing(false)
  }
  const reload = () => void refetch({ cancelRefetch: false })
  // A failed refresh keeps the earlier list on show; only a failure with no data counts.
  return { library: data, reload, hasFailed: isError && !data, isRefreshing, refresh }
}
