import { useQuery } from '@tanstack/react-query'
import { CourseService } from '@/courses/courseService'

const TEN_MINUTES = 600_000
const AN_HOUR = 3_600_000

/** Where the category that a learner chose last is kept on the device. */
export const getUserCategoryKey = (userId: string) => `dede-vu-selected-category-v2-${userId}`

export const useCourseCategories = () =>
  useQuery({
    queryKey: ['courseCategories', 'list'],
    queryFn: () => CourseService.getCategories(),
    staleTime: TEN_MINUTES,
    gcTime: AN_HOUR,
    refetchOnMount: false,
    refetchOnWindowFocus: false,
  })
