import type { TranslationMap } from '@/core/records/course'
import type { ContentProgressStatus } from '@/core/records/progress'

type Shelf = { id: string; name: string; name_i18n?: TranslationMap; displayOrder: number }
export type SimulationCategory = Shelf & { emoji?: string | null }
export type SimulationSubcategory = Shelf & { categoryId: string }

export type SimulationProgressSummary = {
  status: ContentProgressStatus
  completedSegments?: number
  totalSegments?: number
  startedAt?: string | null
  completedAt?: string | null
}

/** A simulation as one course offers it. */
export type SimulationListItem = {
  id: string
  title: string
  description: string
  thumbnailUrl: string
  /** Seconds; 0 when unknown. */
  duration: number
  isActive: boolean
  isNew: boolean
  createdAt: string
  updatedAt: string
  aiRole: string | null
  userRole: string | null
  categoryId: string | null
  subcategoryId: string | null
  difficulty: string
  displayOrder: number
  courseId: string
  courseTitle: string
  courseTitle_i18n?: TranslationMap
  /** The episode's conversation. */
  courseItemId: string
  characterId: string | null
  category: SimulationCategory | null
  subcategory: SimulationSubcategory | null
  progress?: SimulationProgressSummary
}

export type SimulationGroup = {
  /** Null for the simulations that belong to none. */
  subcategory: SimulationSubcategory | null
  simulations: SimulationListItem[]
  allSimulations: SimulationListItem[]
}

/** `shelf` is null for the simulations that stand on no other. */
export type SimulationSection = { shelf: SimulationCategory | null; items: SimulationListItem[] }

const ROW_LENGTH = 3
const TIE_BREAKERS = ['categoryId', 'subcategoryId', 'courseId', 'courseItemId', 'title', 'id'] as const

const compareStrings = (a: string | null, b: string | null) => (a ?? '').localeCompare(b ?? '')

export const compareSimulationListItemsForLibrary = (a: SimulationListItem, b: SimulationListItem): number =>
  TIE_BREAKERS.reduce(
    (order, key) => order || compareStrings(a[key], b[key]),
    a.displayOrder - b.displayOrder,
  )

export const compareNewSimulationListItemsForLibrary = (
  a: SimulationListItem,
  b: SimulationListItem,
): number => Date.parse(b.createdAt) - Date.parse(a.createdAt) || compareSimulationListItemsForLibrary(a, b)

/** Orders categories and subcategories alike. */
export const compareSimulationCategoriesForLibrary = (a: Shelf, b: Shelf): number =>
  a.displayOrder - b.displayOrder || compareStrings(a.id, b.id)

/** The rows of one category's tab. Lists come in library order and stay in it. */
export function groupSimulations(
  simulations: SimulationListItem[],
  subcategories: SimulationSubcategory[],
  categoryId: string | null,
): SimulationGroup[] {
  const kept = simulations.filter((item) => !categoryId || item.categoryId === categoryId)
  return [...subcategories.filter((one) => one.categoryId === categoryId), null].flatMap((subcategory) => {
    const row = kept.filter((item) => item.subcategoryId === (subcategory?.id ?? null))
    return row.length > 0 ? { subcategory, simulations: row.slice(0, ROW_LENGTH), allSimulations: row } : []
  })
}

export type SimulationLibrary = {
  categories: SimulationCategory[]
  subcategories: SimulationSubcategory[]
  simulations: SimulationListItem[]
}

/** One subcategory; a category by its subcategories, the largest first; or everything by category. */
export function getSimulationSections(
  { categories, subcategories, simulations }: SimulationLibrary,
  { subcategoryId, categoryId }: { subcategoryId: string | null; categoryId: string | null },
): SimulationSection[] {
  const filled = (sections: SimulationSection[]) => sections.filter(({ items }) => items.length > 0)
  const having = (key: 'categoryId' | 'subcategoryId', id: string | null, from = simulations) =>
    from.filter((item) => item[key] === id)

  if (subcategoryId) {
    const shelf = subcategories.find(({ id }) => id === subcategoryId) ?? null
    return filled([{ shelf, items: having('subcategoryId', subcategoryId) }])
  }
  if (!categoryId) {
    return filled(
      [...categories, null].map((shelf) => ({ shelf, items: having('categoryId', shelf?.id ?? null) })),
    )
  }
  const own = having('categoryId', categoryId)
  const sections = subcategories
    .filter((one) => one.categoryId === categoryId)
    .map((shelf) => ({ shelf, items: having('subcategoryId', shelf.id, own) }))
  const rest = own.filter((item) => !sections.some(({ items }) => items.includes(item)))
  return filled([...sections, { shelf: null, items: rest }]).sort((a, b) => b.items.length - a.items.length)
}
