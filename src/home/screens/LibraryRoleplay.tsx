import { MessagesIcon } from '@/ui/icons'
import { NoLessonsYet } from '../components/NoLessonsYet'

export function LibraryRoleplay() {
  return <NoLessonsYet icon={MessagesIcon} />
}
