/*
 * Starts a download for each reply of the current segment and hands out the best source for the
 * chosen one. Until its copy is there, the caller gets the network address together with the
 * promise of the download; afterwards it gets the copy.
 */
import { useEffect, useState } from 'react'
import { SimulationMedia } from '@/core/simulationMedia'
import { getCurrentSegment, type SimulationState } from '../model/simulationState'
import { optionAudioFiles } from '../services/simulationAudioFiles'

/**
 * `copy` is null until the download has ended, and again after a copy has been thrown away.
 */
type Sample = { download: Promise<unknown>; copy: string | null }

/** Fetches the recordings of the replies on screen, so that the chosen one is heard at once. */
export function useAudioPreload(videoId: string, state: SimulationState) {
  const segment = getCurrentSegment(state)
  const audioSegmentIndex = segment?.sourceSegmentIndex ?? state.currentSegmentIndex
  const count = segment?.nextOptions.length ?? 0
  const version = state.metadata?.updatedAt
  const [samples, setSamples] = useState<Record<string, Sample>>({})

  useEffect(() => {
    if (count === 0) return
    // Replies are numbered from 1 in the address, so three of them ask for 1, 2 and 3.
    const urls = Array.from({ length: count }, (_, place) =>
      SimulationMedia.getAudioUrl(videoId, audioSegmentIndex, place + 1, version),
    )
    const fetchSample = (url: string): Sample => {
      const download: Promise<void> = optionAudioFiles
        .fetch(url)
        .then((copy) => setSamples((all) => ({ ...all, [url]: { download, copy } })))
      return { download, copy: null }
    }
    // Replaces the whole map, so the entries of the former segment go.
    setSamples(Object.fromEntries(urls.map((url) => [url, fetchSample(url)])))
  }, [videoId, audioSegmentIndex, count, version])

  const option = state.practice?.option
  if (!option) return { audioSegmentIndex }
  const url = SimulationMedia.getAudioUrl(videoId, audioSegmentIndex, option, version)
  const sample = samples[url]
  return {
    audioSegmentIndex,
    preloadedAudioUrl: sample?.copy ?? url,
    preloadPromise: sample?.download,
    /** A copy that won't play is thrown away; the practice then asks the network. */
    onSampleAudioError() {
      if (!sample?.copy) return
      void optionAudioFiles.drop(url)
      // With `copy` null, the next render returns `url` again.
      setSamples((all) => ({ ...all, [url]: { ...sample, copy: null } }))
    },
  }
}
