interface Release {
  /** Heights of the detents in points; none when the sheet is as high as its content. */
  heights: readonly number[]
  detent: number
  /** How far down the finger went, in points, and how fast in points per millisecond. */
  distance: number
  speed: number
  swipeToClose: boolean
}

const FLICK = 0.6

/** Where a sheet goes when it is let go: to a detent, or away. */
export function settleSheet({ heights, detent, distance, speed, swipeToClose }: Release): number | 'close' {
  const current = heights[detent]
  if (current === undefined) return swipeToClose && (distance > 90 || speed > FLICK) ? 'close' : detent
  const wanted = current - distance - speed * 180
  const lowest = Math.min(...heights)
  if (swipeToClose && wanted < lowest * 0.6) return 'close'
  const gaps = heights.map((height) => Math.abs(height - wanted))
  return gaps.indexOf(Math.min(...gaps))
}
