import { buildEnv } from '@/core/buildEnv'
import { SUPABASE_URL } from '@/core/runtimeConfig'

type StorageBucket = 'video-simulations' | 'word-media' | 'audio-files' | 'call-assets'

const KNOWN_BUCKETS: readonly string[] = [
  'video-simulations',
  'word-media',
  'audio-files',
  'call-assets',
] satisfies StorageBucket[]
const PUBLIC_MARKER = '/storage/v1/object/public/'

type BaseOptions = { publicBaseUrl?: string }
export type AssetVersion = string | number | Date | null | undefined

/** The origin that serves the public files, each at <base>/<bucket>/<path>. */
export function getStorageAssetPublicBaseUrl({ publicBaseUrl }: BaseOptions = {}): string {
  const base = publicBaseUrl?.trim() || buildEnv.assetBaseUrl || `${SUPABASE_URL}${PUBLIC_MARKER}`
  return base.replace(/\/+$/, '')
}

function encodeSegment(segment: string): string {
  try {
    return encodeURIComponent(decodeURIComponent(segment))
  } catch {
    return encodeURIComponent(segment)
  }
}

const encodePath = (path: string) => path.replace(/^\/+/, '').split('/').map(encodeSegment).join('/')

/** Makes a changed file a new address, past every cache. Dates become epoch milliseconds. */
export function appendStorageAssetVersion(url: string, version: AssetVersion, param = 'v'): string {
  if (version === null || version === undefined || version === '') return url
  const time = typeof version === 'number' ? version : new Date(version).getTime()
  const value = Number.isFinite(time) ? time : version
  return `${url}${url.includes('?') ? '&' : '?'}${encodeURIComponent(param)}=${encodeURIComponent(String(value))}`
}

export function buildPublicStorageAssetUrl(
  { bucket, path, version }: { bucket: string; path: string; version?: AssetVersion },
  { versionParam = 'v', ...options }: BaseOptions & { versionParam?: string } = {},
): string {
  const url = `${getStorageAssetPublicBaseUrl(options)}/${bucket.replace(/^\/+/, '')}/${encodePath(path)}`
  return appendStorageAssetVersion(url, version, versionParam)
}

/** The parts of an address in the backend's own storage; null for any other text. */
export function parsePublicStorageUrl(url: string): { bucket: string; path: string; search: string } | null {
  try {
    const { pathname, search } = new URL(url)
    const start = pathname.indexOf(PUBLIC_MARKER)
    if (start < 0) return null
    const [bucket = '', ...segments] = pathname.slice(start + PUBLIC_MARKER.length).split('/')
    const path = segments.join('/')
    return bucket && path ? { bucket: decodeURIComponent(bucket), path, search } : null
  } catch {
    return null
  }
}

/** Whatever the backend calls a file (path, path with its bucket, full address) → where the app loads it. */
export function resolvePublicStorageAssetUrl(
  reference: string | null | undefined,
  defaultBucket: StorageBucket,
  options: BaseOptions = {},
): string | null {
  const value = reference?.trim()
  if (!value) return null

  if (/^https?:\/\//.test(value)) {
    const stored = parsePublicStorageUrl(value)
    return stored ? buildPublicStorageAssetUrl(stored, options) + stored.search : value
  }

  const [, stem = '', suffix = ''] = /^\/*([^?#]*)(.*)$/s.exec(value) ?? []
  const [first = '', ...rest] = stem.split('/')
  const target =
    KNOWN_BUCKETS.includes(first) && rest.join('/')
      ? { bucket: first, path: rest.join('/') }
      : { bucket: defaultBucket, path: stem }
  return buildPublicStorageAssetUrl(target, options) + suffix
}

type ThumbnailSize = {
  width: number
  height: number
  resize?: 'cover' | 'contain' | 'fill'
  quality?: number
}

export const ThumbnailPreset = {
  smallCard: { width: 285, height: 396, resize: 'cover', quality: 75 },
  card: { width: 300, height: 480, resize: 'cover', quality: 75 },
  horizontalCard: { width: 330, height: 480, resize: 'cover', quality: 75 },
  modalCard: { width: 450, height: 660, resize: 'cover', quality: 75 },
  iconSmall: { width: 168, height: 168, resize: 'cover', quality: 70 },
  iconLarge: { width: 600, height: 660, resize: 'cover', quality: 75 },
  roadmapCard: { width: 288, height: 384, resize: 'cover', quality: 75 },
} as const satisfies Record<string, ThumbnailSize>

export function getThumbnailUrl(
  reference: string | null | undefined,
  preset?: keyof typeof ThumbnailPreset | ThumbnailSize,
): string | null {
  const resolved = resolvePublicStorageAssetUrl(reference, 'video-simulations')
  if (!resolved || !preset) return resolved
  const size: ThumbnailSize = typeof preset === 'string' ? ThumbnailPreset[preset] : preset
  try {
    const url = new URL(resolved)
    const isLocal = url.hostname === '127.0.0.1' || url.hostname === 'localhost'
    if (isLocal && url.pathname.includes(PUBLIC_MARKER)) return resolved
    url.pathname = url.pathname.replace('/object/public/', '/render/image/public/')
    url.searchParams.set('width', String(size.width))
    url.searchParams.set('height', String(size.height))
    url.searchParams.set('resize', size.resize ?? 'cover')
    if (size.quality) url.searchParams.set('quality', String(size.quality))
    return url.toString()
  } catch {
    return resolved
  }
}
