import { NPC_REACTION_TYPES } from '@/core/records/character'

/** What the translations have to keep beside the shape of the English tables. Keys are `namespace:key`. */

/**
 * Features are still being built, in English first: a text that no translator has seen yet is no fault.
 * With this off, every language has to be whole.
 */
export const ENGLISH_IS_GROWING = false

/** The same in every language, letter for letter: names of services, and what a character says in Korean. */
export const SAME_AS_ENGLISH = [
  'auth:acquisitionChannel.options.youtube',
  'auth:acquisitionChannel.options.instagram',
  'auth:acquisitionChannel.options.facebook',
  'auth:acquisitionChannel.options.tiktok',
  'auth:acquisitionChannel.options.hellotalk',
  'auth:acquisitionChannel.options.threads',
  'auth:acquisitionChannel.options.app_store',
  ...NPC_REACTION_TYPES.map((type) => `lessons:npcReactions.labels.${type}.ko`),
]

/** Names that stay as they are inside a text, in every language. */
export const KEPT_NAMES: Record<string, string> = {
  'auth:studyContext.title': 'Zuvo',
  'course:notification.denied.subtitle': 'Zuvo',
  'feedback:pmfSurvey.q1Title': 'Zuvo',
  'feedback:pmfSurvey.q2Title': 'Zuvo',
  'feedback:dailyPopup.askToIlvo': 'Discord',
  'profile:community.joinDiscord': 'zuvo',
}

/** Wordings that are settled for one language. */
export const SETTLED: Record<string, Record<string, string | string[]>> = {
  ja: {
    'common:clip.filter.topic': 'トピック',
    'review:screen.ok': 'OK',
  },
  es: {
    'review:screen.ok': 'OK',
    'course:politeSurvey.subtitle': '¿Por qué elegiste el modo formal?',
    'course:politeSurvey.options': [
      'Hablar más respetuosamente',
      'Para el trabajo o negocios',
      'Con mayores o desconocidos',
      'Aprender cultura coreana',
      'Lo escucho en dramas',
    ],
  },
  'zh-TW': { 'review:screen.ok': '確定' },
  de: {
    'review:screen.ok': 'OK',
    'profile:community.sectionTitle': 'Community & Feedback',
  },
  fr: {
    'review:screen.ok': 'OK',
    'course:politeSurvey.subtitle': 'Pourquoi avez-vous choisi le mode poli ?',
    'course:politeSurvey.options': [
      'Parler plus respectueusement',
      'Pour le travail ou les affaires',
      'Avec des aînés ou inconnus',
      'Apprendre la culture coréenne',
      "Je l'entends dans les dramas",
    ],
    'feedback:premiumInterview.freeCoding': 'Coaching ',
    'feedback:premiumInterview.oneOnOneCoaching': '1:1 gratuit',
  },
}

/** What stands in bold in `review:keepGoingModal.improveKorean`. */
export const BOLD_MULTIPLIER: Record<string, string> = {
  ja: '5倍',
  es: '5x',
  'zh-TW': '5倍',
  de: '5x',
  fr: '5x',
}
