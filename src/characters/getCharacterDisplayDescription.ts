import { getTranslated } from '@/core/contentTranslation'
import type { Character } from '@/core/records/character'

/** What a learner reads about a character, in the app's language. */
export const getCharacterDisplayDescription = ({
  onboardingDescription,
  onboardingDescriptionI18n,
  description,
}: Pick<Character, 'onboardingDescription' | 'onboardingDescriptionI18n' | 'description'>): string =>
  getTranslated(onboardingDescription || description || '', onboardingDescriptionI18n)
