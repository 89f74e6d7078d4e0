import type { TracingPoint } from '../types'

export function getStrokePathLength(points: readonly TracingPoint[]): number {
  let length = 0
  for (let i = 1; i < points.length; i += 1) {
    length += Math.hypot(points[i]!.x - points[i - 1]!.x, points[i]!.y - points[i - 1]!.y)
  }
  return length
}

type Projection = { progress: number; distance: number }

/**
 * Prepares a line for finding the nearest place on it: how far along it is (0 to 1) and how far away.
 * Of equally near places the earlier one wins.
 */
export function createProjector(points: readonly TracingPoint[]): (x: number, y: number) => Projection {
  const total = getStrokePathLength(points)
  const first = points[0]
  if (total <= 0 || !first) {
    return (x, y) => ({ progress: 0, distance: first ? Math.hypot(x - first.x, y - first.y) : 0 })
  }
  // Plain lists of numbers: this runs for every cell of a stroke.
  const startX: number[] = []
  const startY: number[] = []
  const deltaX: number[] = []
  const deltaY: number[] = []
  const squared: number[] = []
  const before: number[] = []
  let covered = 0
  for (let i = 1; i < points.length; i += 1) {
    const [a, b] = [points[i - 1]!, points[i]!]
    const [dx, dy] = [b.x - a.x, b.y - a.y]
    const length = Math.hypot(dx, dy)
    if (length === 0) continue
    startX.push(a.x)
    startY.push(a.y)
    deltaX.push(dx)
    deltaY.push(dy)
    squared.push(length * length)
    before.push(covered)
    covered += length
  }
  return (x, y) => {
    let nearest = Number.POSITIVE_INFINITY
    let reached = 0
    for (let i = 0; i < startX.length; i += 1) {
      const fromX = x - startX[i]!
      const fromY = y - startY[i]!
      const along = (fromX * deltaX[i]! + fromY * deltaY[i]!) / squared[i]!
      const t = Math.min(1, Math.max(0, along))
      const offX = fromX - t * deltaX[i]!
      const offY = fromY - t * deltaY[i]!
      const distance = offX * offX + offY * offY
      if (distance < nearest) {
        nearest = distance
        reached = before[i]! + t * Math.sqrt(squared[i]!)
      }
    }
    return { progress: Math.min(1, reached / total), distance: Math.sqrt(nearest) }
  }
}
