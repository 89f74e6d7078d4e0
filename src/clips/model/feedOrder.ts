const COPIES = 5
const COPY_SEED_STEP = 2654435761

export function seededShuffle<T>(list: readonly T[], seed: number): T[] {
  const shuffled = [...list]
  let x = seed || 1
  for (let i = shuffled.length - 1; i > 0; i -= 1) {
    x = (Math.imul(x, 1664525) + 1013904223) >>> 0
    const j = x % (i + 1)
    ;[shuffled[i], shuffled[j]] = [shuffled[j]!, shuffled[i]!]
  }
  return shuffled
}

type FeedSource<Clip> = { pages: readonly Clip[][]; seed: number; pinned?: Clip; hasNextPage: boolean }

/** Each page is shuffled by itself, so that a further one moves nothing. A whole catalogue is repeated. */
export function orderFeed<Clip extends { video_id: string }>({
  pages,
  seed,
  pinned,
  hasNextPage,
}: FeedSource<Clip>): Clip[] {
  const all = [...(pinned ? [pinned] : []), ...pages.flatMap((page, at) => seededShuffle(page, seed + at))]
  const once = [...new Map(all.map((clip) => [clip.video_id, clip])).values()]
  if (hasNextPage) return once
  return Array.from({ length: COPIES }, (_, copy) =>
    copy === 0 ? once : seededShuffle(once, (seed + copy * COPY_SEED_STEP) % 2 ** 32),
  ).flat()
}
