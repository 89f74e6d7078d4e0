/** A six-digit hex colour with an opacity; any other text comes back as it is. */
export function hexToRgba(hex: string, alpha: number): string {
  const digits = /^#?([0-9a-f]{6})$/i.exec(hex)?.[1]
  if (!digits) return hex
  const parts = [0, 2, 4].map((at) => Number.parseInt(digits.slice(at, at + 2), 16))
  return `rgba(${[...parts, alpha].join(', ')})`
}
