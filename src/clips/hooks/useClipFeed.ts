import { useMemo, useState } from 'react'
import { type CategoryId, isValidCategoryId } from '../model/categories'
import { orderFeed } from '../model/feedOrder'
import { readClipTopic, writeClipTopic } from '../services/clipPreferences'
import { useClip } from '../useClip'
import { useInfiniteVideoSubtitles } from './useCatalogue'

const newSeed = () => Date.now() % 2 ** 31

/** The clips of one visit in their order: those of the chosen topic, or the one that a link names. */
export function useClipFeed(linkedId: string | undefined) {
  const [seed, setSeed] = useState(newSeed)
  const [topic, setTopic] = useState(readClipTopic)
  const [pin, setPin] = useState<{ videoId: string; at: number } | null>(null)
  const catalogue = useInfiniteVideoSubtitles(
    linkedId ? { filterVideoId: linkedId } : { filterCategoryId: topic ?? undefined },
  )
  const { data, hasNextPage } = catalogue
  const pages = useMemo(() => data?.pages.map(({ items }) => items) ?? [], [data])
  const loaded = useMemo(() => pages.flat(), [pages])

  // A bookmark may lie on a page that isn't loaded yet.
  const loadedPin = loaded.find(({ video_id }) => video_id === pin?.videoId)
  const farPin = useClip(data && !loadedPin ? pin?.videoId : null)
  const pinned = loadedPin ?? farPin.data ?? undefined

  const items = useMemo(
    () => (linkedId ? loaded : orderFeed({ pages, seed, pinned, hasNextPage })),
    [linkedId, loaded, pages, seed, pinned, hasNextPage],
  )

  const chooseTopic = (next: CategoryId | null) => {
    writeClipTopic(next)
    setTopic(next)
    setPin(null)
  }

  const getStatus = () => {
    if (!data)
      return catalogue.isPaused || (catalogue.isError && !catalogue.isFetching) ? 'failed' : 'loading'
    if (farPin.isLoading) return 'loading'
    if (farPin.data === null || (linkedId && items.length === 0)) return 'gone'
    return items.length > 0 ? 'ready' : 'empty'
  }

  return {
    status: getStatus(),
    items,
    /** In the catalogue's order. */
    loaded,
    topic,
    /** Changes when the feed begins anew. */
    key: linkedId ?? [topic, seed, pin?.at].join(),
    chooseTopic,
    bringToFront(videoId: string, categoryId: string | null) {
      if (isValidCategoryId(categoryId)) chooseTopic(categoryId)
      setPin({ videoId, at: Date.now() })
    },
    loadMore() {
      if (hasNextPage && !catalogue.isFetchingNextPage) void catalogue.fetchNextPage()
    },
    refresh() {
      setSeed(newSeed())
      void catalogue.refetch({ cancelRefetch: false })
    },
  } as const
}
