import type { Character, CharacterUnlockPolicy } from '@/core/records/character'
import { buildCharacterAccessState, normalizeCharacterSelectionForBootstrap } from './characterAccess'
import { normalizeUnlockPolicy } from './services/characterRows'
import type { CharacterUnlockGrant } from './types'

const character = (id: string, more: Partial<Character> = {}): Character => ({
  id,
  key: id,
  tags: [],
  displayOrder: 0,
  isActive: true,
  isOnboardingVisible: true,
  ...more,
})

const DAY = 86_400_000
const inDays = (days: number) => new Date(Date.now() + days * DAY).toISOString()
const grant = (more: Partial<CharacterUnlockGrant> = {}): CharacterUnlockGrant => ({
  id: 'g',
  characterId: 'c',
  sourceType: null,
  grantedAt: inDays(-1),
  startsAt: null,
  expiresAt: null,
  revokedAt: null,
  metadata: {},
  ...more,
})

const streak = (days: number): CharacterUnlockPolicy => ({ type: 'streak', days })

test.each<[string, Partial<Character>, CharacterUnlockGrant[], [number, number], boolean]>([
  ['the longest streak counts', { unlockPolicy: streak(7) }, [], [2, 9], true],
  ['a streak too short', { unlockPolicy: streak(7) }, [], [2, 6], false],
  ['a grant stands in for a streak', { unlockPolicy: streak(7) }, [grant()], [0, 0], true],
  [
    'all of grant and streak',
    { unlockPolicy: { type: 'all', rules: [{ type: 'grant' }, streak(3)] } },
    [],
    [5, 5],
    false,
  ],
  [
    'any of grant and streak',
    { unlockPolicy: { type: 'any', rules: [{ type: 'grant' }, streak(3)] } },
    [],
    [5, 5],
    true,
  ],
  ['no policy, no days', { unlockStreakDays: 0 }, [], [0, 0], true],
  ['days without a policy', { unlockStreakDays: 3 }, [], [2, 2], false],
  [
    'a grant that has ended',
    { unlockPolicy: { type: 'grant' } },
    [grant({ expiresAt: inDays(-1) })],
    [0, 0],
    false,
  ],
  [
    'a grant that starts tomorrow',
    { unlockPolicy: { type: 'grant' } },
    [grant({ startsAt: inDays(1) })],
    [0, 0],
    false,
  ],
  [
    'a grant for somebody else',
    { unlockPolicy: { type: 'grant' } },
    [grant({ characterId: 'd' })],
    [0, 0],
    false,
  ],
])('%s', (_name, more, grants, [currentStreak, longestStreak], isOpen) => {
  const access = buildCharacterAccessState({
    characters: [character('c', more)],
    grants,
    currentStreak,
    longestStreak,
  })
  expect(access.accessibleCharacterIds).toEqual(isOpen ? ['c'] : [])
  expect(access.characterAccess[0]?.isLocked).toBe(!isOpen)
})

test('a hidden character is neither shown nor offered; the others stand in display order', () => {
  const { visibleCharacters, accessibleCharacters } = buildCharacterAccessState({
    characters: [
      character('b', { displayOrder: 2 }),
      character('hidden', { isOnboardingVisible: false }),
      character('a', { displayOrder: 1, unlockPolicy: { type: 'manual' } }),
    ],
    grants: [],
  })
  expect(visibleCharacters.map(({ id }) => id)).toEqual(['a', 'b'])
  expect(
    normalizeCharacterSelectionForBootstrap({ profileCharacterId: 'a', accessibleCharacters }),
  ).toMatchObject({
    source: 'profile_repaired_to_default_accessible',
    selectedCharacter: { id: 'b' },
  })
})

test('a policy that makes no sense locks nobody out', () => {
  const rules = [{ type: 'streak', days: -1 }, { type: 'wish' }, { type: 'grant' }]
  expect(normalizeUnlockPolicy({ type: 'all', rules })).toEqual({ type: 'all', rules: [{ type: 'grant' }] })
  expect(normalizeUnlockPolicy({ type: 'any', rules: [{ type: 'wish' }] })).toBeNull()
  expect(normalizeUnlockPolicy('streak')).toBeNull()
})
