import type { TracingPoint } from '../types'

/** Paths are written with absolute commands, letters and numbers separated by single spaces. */

export type PathBox = { x: number; y: number; width: number; height: number }
/** Maps a point to (x * scale + offsetX, y * scale + offsetY). */
export type FitTransform = { scale: number; offsetX: number; offsetY: number }

const NUMBER = /-?\d+(?:\.\d+)?/g
const TOKEN = /[A-Za-z]|-?\d+(?:\.\d+)?/g

/** To one decimal, halves away from zero. */
const roundToTenth = (value: number) => Number(value.toFixed(1))

export function pointsToSvgPath(points: readonly TracingPoint[]): string {
  return points.map(({ x, y }, index) => `${index === 0 ? 'M' : 'L'} ${x} ${y}`).join(' ')
}

/** The corners of a path of straight lines. */
export function pathToPoints(path: string): TracingPoint[] {
  const numbers = (path.match(NUMBER) ?? []).map(Number)
  return numbers.flatMap((x, index) => (index % 2 === 0 ? [{ x, y: numbers[index + 1]! }] : []))
}

export function rectanglePath({ x, y, width, height }: PathBox): string {
  const corners = [
    { x, y },
    { x: x + width, y },
    { x: x + width, y: y + height },
    { x, y: y + height },
  ]
  return `${pointsToSvgPath(corners)} Z`
}

/** The box of all coordinates of a path of coordinate pairs, control points included. */
export function readPathBounds(path: string) {
  const numbers = (path.match(NUMBER) ?? []).map(Number)
  const xs = numbers.filter((_, index) => index % 2 === 0)
  const ys = numbers.filter((_, index) => index % 2 === 1)
  return { minX: Math.min(...xs), minY: Math.min(...ys), maxX: Math.max(...xs), maxY: Math.max(...ys) }
}

/** Scales a path to fit a box and centres it there. */
export function buildFitTransform(path: string, box: PathBox): FitTransform {
  const { minX, minY, maxX, maxY } = readPathBounds(path)
  const [width, height] = [maxX - minX, maxY - minY]
  const scale = Math.min(box.width / width, box.height / height)
  return {
    scale,
    offsetX: box.x + (box.width - width * scale) / 2 - minX * scale,
    offsetY: box.y + (box.height - height * scale) / 2 - minY * scale,
  }
}

export function transformPoint(
  { x, y }: TracingPoint,
  { scale, offsetX, offsetY }: FitTransform,
): TracingPoint {
  return { x: roundToTenth(x * scale + offsetX), y: roundToTenth(y * scale + offsetY) }
}

export function transformPath(path: string, { scale, offsetX, offsetY }: FitTransform): string {
  const tokens = path.match(TOKEN)
  if (!tokens) return path
  let command = ''
  let isX = true
  const moved = tokens.map((token) => {
    if (/[A-Za-z]/.test(token)) {
      command = token
      isX = true
      return token
    }
    const alongX = command === 'H' || (command !== 'V' && isX)
    isX = !isX
    return String(roundToTenth(Number(token) * scale + (alongX ? offsetX : offsetY)))
  })
  return moved.join(' ')
}
