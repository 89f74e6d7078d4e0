import { useFocusEffect } from 'expo-router'
import { useCallback, useEffect, useMemo, useState } from 'react'
import { alphabetProgressEventEmitter } from '@/hangul/alphabetProgressEvents'
import { type AlphabetProgressMap, AlphabetProgressService } from '@/hangul/alphabetProgressService'
import { LibraryAlphabetTab } from '@/hangul/LibraryAlphabetTab'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { useScreenRouter } from '@/navigation/useScreenRouter'
import { network } from '@/platform/network'

/** The alphabet with the learner's progress, read again on every return and after every practice. */
export function LibraryAlphabetBody({ bottomOverlayInset }: { bottomOverlayInset: number }) {
  const router = useScreenRouter()
  const userId = useResolvedAuthUserId()
  const [progress, setProgress] = useState<AlphabetProgressMap>()
  const recalled = useMemo(() => AlphabetProgressService.recall(userId), [userId])

  const refresh = useCallback(() => {
    let isWanted = true
    void AlphabetProgressService.getProgressMap(userId).then((map) => isWanted && setProgress(map))
    return () => {
      isWanted = false
    }
  }, [userId])
  useFocusEffect(refresh)
  useEffect(() => network.onReconnect(refresh), [refresh])
  useEffect(
    () =>
      alphabetProgressEventEmitter.onProgressUpdated((update) => {
        if (update.userId === userId) refresh()
      }),
    [refresh, userId],
  )

  const openLetter = useCallback(
    ({ character }: { character: string }) =>
      router.push({ pathname: '/hangul-tracing-dev', params: { character, source: 'library' } }),
    [router],
  )
  return (
    <LibraryAlphabetTab
      progressByCharacter={progress ?? recalled}
      onSelectLetter={openLetter}
      bottomOverlayInset={bottomOverlayInset}
    />
  )
}
