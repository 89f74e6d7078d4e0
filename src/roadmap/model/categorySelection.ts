import type { Motivation } from '@/core/recordSchemas'
import type { Course, CourseCategory } from '@/core/records/course'
import type { CourseWithProgress } from '@/courses/types'

const LEFT_OUT = ['kpop', 'kdrama']
const KEYWORDS: Partial<Record<Motivation, string>> = { traveling: 'travel', career: 'career' }

/** The tabs of the overview: the categories that hold one of these courses, or all while there are none. */
export function getAvailableCategories(
  categories: readonly CourseCategory[],
  courses: readonly Pick<Course, 'category'>[],
): CourseCategory[] {
  return categories
    .filter(({ isLegacy, name }) => !isLegacy && !LEFT_OUT.includes(name.toLowerCase().replace(/[\s-]/g, '')))
    .filter(({ id }) => courses.length === 0 || courses.some(({ category }) => category?.id === id))
}

export function resolvePreferredCategoryIdFromMotivation(
  motivation: Motivation | null | undefined,
  categories: readonly CourseCategory[],
): string | undefined {
  const keyword = (motivation && KEYWORDS[motivation]) ?? 'korean life'
  const suits = ({ name }: CourseCategory) =>
    name
      .toLowerCase()
      .replace(/[^a-z0-9]+/g, ' ')
      .includes(keyword)
  return (categories.find(suits) ?? categories[0])?.id
}

/** 0 for a course in which nothing is completed. */
export const getLatestCompletedAtMs = ({ progress }: CourseWithProgress): number =>
  Math.max(0, ...(progress?.itemProgress ?? []).map(({ completedAt }) => Date.parse(completedAt ?? '') || 0))

/** Where the learner completed something last, else began something, else what they learn Korean for. */
export function getPreferredCategoryId(
  categories: readonly CourseCategory[],
  courses: readonly CourseWithProgress[],
  motivation: Motivation | null | undefined,
): string | undefined {
  const [latest] = courses
    .filter(({ category }) => categories.some(({ id }) => id === category?.id))
    .filter(({ progress }) => progress && progress.status !== 'not_started')
    .sort((a, b) => getLatestCompletedAtMs(b) - getLatestCompletedAtMs(a))
  return latest?.category?.id ?? resolvePreferredCategoryIdFromMotivation(motivation, categories)
}
