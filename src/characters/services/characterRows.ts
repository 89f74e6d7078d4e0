import type { Character, CharacterUnlockPolicy } from '@/core/records/character'
import { appendStorageAssetVersion, resolvePublicStorageAssetUrl } from '@/core/storageAssetUrl'
import type { CharacterUnlockGrant } from '../types'

type Row = Record<string, unknown>

const isRow = (value: unknown): value is Row =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
const text = (value: unknown) => (typeof value === 'string' ? value : undefined)
const number = (value: unknown) => (typeof value === 'number' && Number.isFinite(value) ? value : undefined)

function texts(value: unknown): Record<string, string> | undefined {
  if (!isRow(value)) return undefined
  return Object.fromEntries(
    Object.entries(value).filter((entry): entry is [string, string] => typeof entry[1] === 'string'),
  )
}

/** Anything that is no known policy counts as none. */
export function normalizeUnlockPolicy(value: unknown): CharacterUnlockPolicy | null {
  if (!isRow(value)) return null
  const { type, days, rules } = value
  switch (type) {
    case 'none':
    case 'grant':
    case 'manual':
      return { type }
    case 'streak':
      return typeof days === 'number' && Number.isFinite(days) && days >= 0 ? { type, days } : null
    case 'any':
    case 'all': {
      const valid = (Array.isArray(rules) ? rules : [])
        .map(normalizeUnlockPolicy)
        .filter((rule) => rule !== null)
      return valid.length > 0 ? { type, rules: valid } : null
    }
    default:
      return null
  }
}

/** Null for a row that names no character. */
export function toCharacter(row: unknown): Character | null {
  if (!isRow(row) || !text(row.id) || !text(row.key)) return null
  const version = text(row.updated_at)
  return {
    id: String(row.id),
    key: String(row.key),
    koreanName: text(row.korean_name),
    romanName: text(row.roman_name),
    age: number(row.age),
    description: text(row.description),
    onboardingDescription: text(row.onboarding_description),
    onboardingDescriptionI18n: texts(row.onboarding_description_i18n),
    tags: Array.isArray(row.tags) ? row.tags.filter((tag) => typeof tag === 'string') : [],
    thumbnailBackgroundColor: text(row.thumbnail_background_color),
    imageUrl: versioned(resolvePublicStorageAssetUrl(text(row.image_url), 'video-simulations'), version),
    unlockPolicy: normalizeUnlockPolicy(row.unlock_policy),
    unlockStreakDays: number(row.unlock_streak_days) ?? null,
    displayOrder: number(row.display_order) ?? 0,
    isActive: row.is_active === true,
    isOnboardingVisible: row.is_onboarding_visible !== false,
  }
}

const versioned = (url: string | null, version: string | undefined) =>
  url ? appendStorageAssetVersion(url, version, 't') : undefined

export function toGrant(row: unknown): CharacterUnlockGrant | null {
  if (!isRow(row) || !text(row.id) || !text(row.character_id)) return null
  return {
    id: String(row.id),
    characterId: String(row.character_id),
    sourceType: text(row.source_type) ?? null,
    grantedAt: text(row.granted_at) ?? null,
    startsAt: text(row.starts_at) ?? null,
    expiresAt: text(row.expires_at) ?? null,
    revokedAt: text(row.revoked_at) ?? null,
    metadata: isRow(row.metadata) ? row.metadata : {},
  }
}
