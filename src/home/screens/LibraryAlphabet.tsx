import { LanguagesIcon } from '@/ui/icons'
import { NoLessonsYet } from '../components/NoLessonsYet'

export function LibraryAlphabet() {
  return <NoLessonsYet icon={LanguagesIcon} />
}
