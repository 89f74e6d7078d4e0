import type { Character, CharacterUnlockPolicy } from '@/core/records/character'
import type { StreakData } from '@/learner/streakTypes'
import { getMilestoneDays, getShownStreak } from '../services/shareStreak'
import { getJustUnlockedMilestone, getMilestonesInWindow } from './characterMilestones'
import { findNewTutor } from './newTutor'

const streakOf = (currentStreak: number, more: Partial<StreakData> = {}): StreakData => ({
  currentStreak,
  longestStreak: currentStreak,
  lastActivityDate: '2026-03-05',
  todayHasActivity: true,
  weeklyActivity: {},
  ...more,
})

const characterOf = (
  key: string,
  unlockPolicy: CharacterUnlockPolicy | null,
  unlockStreakDays: number | null = null,
  displayOrder = 1,
): Character => ({
  id: `id-${key}`,
  key,
  tags: [],
  displayOrder,
  unlockPolicy,
  unlockStreakDays,
  isActive: true,
  isOnboardingVisible: true,
})

const days = (count: number): CharacterUnlockPolicy => ({ type: 'streak', days: count })

test.each([
  ['nothing loaded yet', null, 5, 5],
  ['today is not counted yet', streakOf(4, { todayHasActivity: false }), 5, 5],
  ['the backend counts today', streakOf(5), 5, 5],
  ['the backend knows better', streakOf(3), 5, 3],
  ['opened without a promise', streakOf(2, { todayHasActivity: false }), undefined, 2],
  ['nothing known at all', null, undefined, 0],
])('the streak shown: %s', (_, data, optimistic, shown) => {
  expect(getShownStreak(data, optimistic)).toBe(shown)
})

test.each([
  [0, '1:Fr 2:Sa 3:Su 4:Mo 5:Tu 6:We 7:Th'],
  [1, '[1:Th] 2:Fr 3:Sa 4:Su 5:Mo 6:Tu 7:We'],
  [7, '1:Fr* 2:Sa* 3:Su* 4:Mo* 5:Tu* 6:We* [7:Th]'],
  [8, '7:We* [8:Th] 9:Fr 10:Sa 11:Su 12:Mo 13:Tu'],
  [13, '7:Fr* 8:Sa* 9:Su* 10:Mo* 11:Tu* 12:We* [13:Th]'],
  [14, ''],
])('the week around day %i of a streak', (streak, week) => {
  const thursday = new Date(2026, 2, 5, 23, 30)
  const drawn = getMilestoneDays(streak, thursday).map(({ dayNum, weekday, isActive, isToday }) => {
    const text = `${dayNum}:${weekday}`
    return isToday ? `[${text}]` : isActive ? `${text}*` : text
  })
  expect(drawn.join(' ')).toBe(week)
})

test.each([
  ['a rule without days falls back to the number', characterOf('a', days(0), 5), 5],
  ['so does a rule that names no streak', characterOf('a', { type: 'grant' }, 10), 10],
  ['no rule, no number', characterOf('a', null, 0), null],
  ['the first day of several', characterOf('a', { type: 'all', rules: [days(10), days(3)] }), 3],
  [
    'rules within rules',
    characterOf('a', { type: 'any', rules: [{ type: 'grant' }, { type: 'all', rules: [days(7)] }] }),
    7,
  ],
])('the milestone of a character: %s', (_, character, day) => {
  expect(getMilestonesInWindow([character], day ?? 1)).toEqual(
    day ? [{ streakDay: day, characterKey: 'a' }] : [],
  )
})

test('milestones stand in the order of their days, then of the characters', () => {
  const characters = [
    characterOf('late', days(14)),
    characterOf('fourth', days(7), null, 4),
    characterOf('second', days(7), null, 2),
    characterOf('early', days(3)),
  ]
  const keys = (start: number) => getMilestonesInWindow(characters, start).map((one) => one.characterKey)
  expect(keys(1)).toEqual(['early', 'second', 'fourth'])
  expect(keys(7)).toEqual(['second', 'fourth'])
  expect(getJustUnlockedMilestone(characters, 7)?.characterKey).toBe('second')
  expect(getJustUnlockedMilestone(characters, 8)).toBeNull()
})

describe('a new tutor is introduced', () => {
  const grant = {
    id: 'g',
    characterId: 'id-a',
    sourceType: null,
    grantedAt: null,
    startsAt: null,
    expiresAt: null,
    revokedAt: null,
    metadata: {},
  }
  const both: CharacterUnlockPolicy = { type: 'all', rules: [days(3), days(10)] }
  test.each([
    ['on the day that unlocks them', days(3), streakOf(3), [], 'a'],
    ['not before today counts', days(3), streakOf(3, { todayHasActivity: false }), [], undefined],
    ['not when a longer streak did it before', days(3), streakOf(3, { longestStreak: 9 }), [], undefined],
    ['not when a grant did it before', days(3), streakOf(3), [grant], undefined],
    ['not while a second rule keeps them locked', both, streakOf(3), [], undefined],
    ['not when only a grant can unlock them', { type: 'grant' } as const, streakOf(3), [], undefined],
  ])('%s', (_, policy, streak, grants, key) => {
    const characters = [characterOf('a', policy, 3)]
    expect(findNewTutor({ characters, grants }, streak)?.key).toBe(key)
  })
})
