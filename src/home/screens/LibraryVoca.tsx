import { BookIcon } from '@/ui/icons'
import { NoLessonsYet } from '../components/NoLessonsYet'

export function LibraryVoca() {
  return <NoLessonsYet icon={BookIcon} />
}
