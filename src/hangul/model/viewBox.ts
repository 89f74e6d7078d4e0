import type { TracingPoint } from '../types'

export const DEFAULT_VIEWBOX_SIZE = 220

export type ViewBox = { minX: number; minY: number; width: number; height: number }

/** Null unless the text is four numbers with a positive width and height. */
export function parseViewBox(text: string): ViewBox | null {
  const numbers = text.split(/\s+/).map((part) => (part === '' ? Number.NaN : Number(part)))
  const [minX = 0, minY = 0, width = 0, height = 0] = numbers
  const isValid = numbers.length === 4 && numbers.every(Number.isFinite) && width > 0 && height > 0
  return isValid ? { minX, minY, width, height } : null
}

const readViewBox = (text?: string | null): ViewBox =>
  parseViewBox(text?.trim() ?? '') ?? {
    minX: 0,
    minY: 0,
    width: DEFAULT_VIEWBOX_SIZE,
    height: DEFAULT_VIEWBOX_SIZE,
  }

/** Where a touch lies in the drawing, which fills the centred square of the surface; null outside. */
export function mapTouchToViewBox(
  x: number,
  y: number,
  surface: { width: number; height: number },
  viewBox?: string | null,
): TracingPoint | null {
  const { minX, minY, width, height } = readViewBox(viewBox)
  const side = Math.min(surface.width, surface.height)
  const point =
    side > 0
      ? {
          x: minX + ((x - (surface.width - side) / 2) / side) * width,
          y: minY + ((y - (surface.height - side) / 2) / side) * height,
        }
      : { x, y }
  const isInside = point.x >= minX && point.x <= minX + width && point.y >= minY && point.y <= minY + height
  return isInside ? point : null
}

/** The view box around the same centre, smaller by the factor. */
export function getZoomedViewBox(viewBox: string | null | undefined, factor: number): string {
  const { minX, minY, width, height } = readViewBox(viewBox)
  const zoom = Math.max(1, factor)
  const [zoomedWidth, zoomedHeight] = [width / zoom, height / zoom]
  return [
    minX + (width - zoomedWidth) / 2,
    minY + (height - zoomedHeight) / 2,
    zoomedWidth,
    zoomedHeight,
  ].join(' ')
}
