import type { Character } from '@/core/records/character'
import type { TranslationMap } from '@/core/records/course'
import type { OnboardingFormData } from '@/learner/onboardingTypes'

/** What a simulation tells about itself here. */
export type CourseSimulation = {
  id: string
  title: string
  thumbnailUrl: string | null
  difficulty: string
  displayOrder: number | null
  characterId: string | null
  category: { name: string } | null
  subcategory: { id: string; name: string; name_i18n?: TranslationMap; displayOrder: number | null } | null
}

export type RecommendedCourseEntry = {
  id: string
  name: string
  name_i18n?: TranslationMap
  thumbnailUrl: string | null
  /** Fills the list; there is nothing behind it yet. */
  isPlaceholder: boolean
}

const ENTRY_COUNT = 5
const LAST = 999

export const normalizeName = (name: string | null | undefined): string =>
  (name ?? '').toLowerCase().replace(/[\s_-]/g, '')

export function getCategoryHintsForMotivation(motivation: string | undefined): string[] {
  if (motivation === 'traveling') return ['travel']
  if (motivation === 'career') return ['career', 'work', 'job', 'office']
  return ['koreanlife', 'life', 'daily']
}

export function getFallbackI18nKeyForMotivation(motivation: string | undefined): string {
  if (motivation === 'traveling') return 'courseIntroduction.fallbackTravel'
  if (motivation === 'career') return 'courseIntroduction.fallbackCareer'
  return 'courseIntroduction.fallbackKoreanLife'
}

/** Null: any difficulty. */
export function getAllowedDifficulties(koreanLevel: string | undefined): string[] | null {
  if (koreanLevel === 'absolute_beginner') return ['absolute_beginner']
  return ['beginner', 'elementary', 'intermediate'].includes(koreanLevel ?? '')
    ? ['beginner', 'survival']
    : null
}

const COURSE_LABELS: Record<string, string> = { do_min: 'vezid', min_ji: 'zuduz' }

export const getCourseLabelKey = (characterKey: string): string => COURSE_LABELS[characterKey] ?? characterKey

function findCourses(
  simulations: readonly CourseSimulation[],
  character: Pick<Character, 'id'> | undefined,
  { motivation, koreanLevel }: OnboardingFormData,
): RecommendedCourseEntry[] {
  const difficulties = getAllowedDifficulties(koreanLevel)
  const hints = getCategoryHintsForMotivation(motivation)
  const fitting = simulations
    .filter(
      ({ characterId, difficulty, category }) =>
        (!character || characterId === character.id) &&
        (!difficulties || difficulties.includes(difficulty)) &&
        hints.some((hint) => normalizeName(category?.name).includes(hint)),
    )
    .sort(
      (a, b) =>
        (a.subcategory?.displayOrder ?? LAST) - (b.subcategory?.displayOrder ?? LAST) ||
        (a.displayOrder ?? 0) - (b.displayOrder ?? 0),
    )

  const courses = new Map<string, RecommendedCourseEntry>()
  for (const { id: simulationId, title, thumbnailUrl, category, subcategory } of fitting) {
    const id = subcategory?.id ?? simulationId
    const name = subcategory?.name || title || category?.name || ''
    const name_i18n = subcategory?.name_i18n
    if (!courses.has(id)) courses.set(id, { id, name, name_i18n, thumbnailUrl, isPlaceholder: false })
  }
  return [...courses.values()]
}

/** Always five: what fits the learner's answers, then names of what is to come. */
export function getRecommendedCourses(
  simulations: readonly CourseSimulation[],
  character: Pick<Character, 'id'> | undefined,
  answers: OnboardingFormData,
  fillerNames: readonly string[],
): RecommendedCourseEntry[] {
  const entries = findCourses(simulations, character, answers).slice(0, ENTRY_COUNT)
  const thumbnails = simulations
    .filter(({ characterId }) => !character || characterId === character.id)
    .flatMap(({ thumbnailUrl }) => thumbnailUrl ?? [])
  for (let added = 0; entries.length < ENTRY_COUNT; added += 1) {
    entries.push({
      id: `placeholder-${entries.length}`,
      name: fillerNames[added % fillerNames.length] ?? 'Coming soon',
      thumbnailUrl: thumbnails[(entries.length + added) % thumbnails.length] ?? null,
      isPlaceholder: true,
    })
  }
  return entries
}
