import { PlayIcon } from '@/ui/icons'
import { NoLessonsYet } from '../components/NoLessonsYet'

export function LibraryClip() {
  return <NoLessonsYet icon={PlayIcon} />
}
