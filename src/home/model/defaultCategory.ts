import type { Motivation } from '@/core/recordSchemas'
import type { CourseCategory } from '@/core/records/course'

type NamedCategory = Pick<CourseCategory, 'id' | 'name'>

const normalize = (name: string | undefined) => (name ?? '').toLowerCase().replace(/[^a-z]/g, '')

/** These are no courses to begin with. */
const LEFT_OUT = ['kdrama', 'kpop']
const CATEGORY_OF: Partial<Record<Motivation, string>> = { traveling: 'travel', career: 'career' }

/** The courses that suit what the learner learns Korean for. */
export function getDefaultCategoryId(
  categories: readonly NamedCategory[],
  motivation: Motivation | null | undefined,
): string | undefined {
  const candidates = categories.filter(({ name }) => !LEFT_OUT.includes(normalize(name)))
  const wanted = (motivation && CATEGORY_OF[motivation]) || 'koreanlife'
  return (candidates.find(({ name }) => normalize(name) === wanted) ?? candidates[0])?.id
}
