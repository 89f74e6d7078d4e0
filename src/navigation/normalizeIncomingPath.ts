/** Addresses from outside the app, turned into addresses of its routes. */

interface ParsedLink {
  /** Lower case, without the colon; none for a bare path. */
  scheme?: string
  segments: string[]
  query: URLSearchParams
}

function decode(piece: string): string {
  try {
    return decodeURIComponent(piece)
  } catch {
    return piece
  }
}

const segmentsOf = (path: string) =>
  path
    .split('/')
    .map((piece) => piece.trim())
    .filter((piece) => piece !== '')
    .map(decode)

/** Own parser: the phones' script engines treat hosts of custom schemes each in their way. */
function parseLink(input: string): ParsedLink {
  const link = /^([a-z][a-z0-9+.-]*):(?:\/\/([^/?#]*))?([^?#]*)(?:\?([^#]*))?/i.exec(input.trim())
  if (!link) {
    const [path = '', query = ''] = input.split('?')
    return { segments: segmentsOf(path), query: new URLSearchParams(query) }
  }
  const scheme = link[1]!.toLowerCase()
  const host = scheme === 'dedevu' && link[2] ? [decode(link[2])] : []
  return {
    scheme,
    segments: [...host, ...segmentsOf(link[3] ?? '')],
    query: new URLSearchParams(link[4] ?? ''),
  }
}

function address(path: string, query: URLSearchParams): string {
  const text = query.toString()
  return text === '' ? path : `${path}?${text}`
}

const SEGMENT_KEYS = ['segmentId', 'segment_id', 'segment'] as const

/** A link to a drama or one of its episodes, from any tab or web page; else null. */
export function normalizeDramaDeepLinkPath(input: string): string | null {
  const { segments, query } = parseLink(input)
  const tab = ['library', 'story'].find((name) => segments.includes(name))
  const at = segments.indexOf('drama')
  const dramaId = at < 0 ? undefined : segments[at + 1]
  if (!tab || dramaId === undefined) return null
  const base = `/(tabs)/${tab}/drama/${encodeURIComponent(dramaId)}`
  const [next, after] = segments.slice(at + 2)
  if (next === 'episode') {
    return after === undefined ? null : address(`${base}/episode/${encodeURIComponent(after)}`, query)
  }
  const segmentId =
    next === 'segment'
      ? after
      : SEGMENT_KEYS.map((key) => query.get(key)).find((value) => value && value.trim() !== '')
  if (!segmentId) return address(base, query)
  const rest = new URLSearchParams(query.toString())
  for (const key of SEGMENT_KEYS) rest.delete(key)
  rest.append('segmentId', segmentId)
  return address(base, rest)
}

/** A link with the app's own scheme; else null. */
export function normalizeZuvoDeepLinkPath(input: string): string | null {
  const { scheme, segments, query } = parseLink(input)
  if (scheme !== 'dedevu') return null
  const [first] = segments
  if (first === undefined) return '/'
  if (first === 'home' || first === 'chat') return address(`/(tabs)/${first}`, query)
  return address(`/${segments.map(encodeURIComponent).join('/')}`, query)
}

export const normalizeIncomingPath = (path: string): string =>
  normalizeDramaDeepLinkPath(path) ?? normalizeZuvoDeepLinkPath(path) ?? path
