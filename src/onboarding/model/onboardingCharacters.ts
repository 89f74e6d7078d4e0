import type { Character } from '@/core/records/character'

/** Everybody else is met later, whatever a learner has unlocked. */
export const ONBOARDING_SELECTABLE_CHARACTER_KEYS: ReadonlySet<string> = new Set(['do_min', 'min_ji'])

const shared = {
  thumbnailBackgroundColor: '#FFF0F3',
  unlockPolicy: { type: 'none' },
  isActive: true,
  isOnboardingVisible: true,
} as const

/** They stand in while the characters are not there. */
export const ONBOARDING_FALLBACK_CHARACTERS: Character[] = [
  {
    id: 'fallback-da-der',
    key: 'do_min',
    koreanName: '도민',
    romanName: 'Vezid',
    age: 24,
    description: 'The Energetic Idol-to-be',
    onboardingDescription: 'The Energetic Idol-to-be',
    tags: ['bright', 'friendly'],
    displayOrder: 1,
    ...shared,
  },
  {
    id: 'fallback-min-ji',
    key: 'min_ji',
    koreanName: '민지',
    romanName: 'Zuduz',
    age: 25,
    description: 'The Bubbly Bestie',
    onboardingDescription: 'The Bubbly Bestie',
    tags: ['warm', 'playful'],
    displayOrder: 2,
    ...shared,
  },
]

/** Who is chosen until the learner chooses. */
export function getDefaultCharacterKey(characters: readonly Character[]): string | undefined {
  const selectable = characters.filter(({ key }) => ONBOARDING_SELECTABLE_CHARACTER_KEYS.has(key))
  return (selectable.find(({ key }) => key === 'do_min') ?? selectable[0] ?? characters[0])?.key
}
