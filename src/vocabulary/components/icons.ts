import ChevronRight from 'lucide-react-native/icons/chevron-right'
import { icon } from '@/ui/icons'

export const ChevronRightIcon = icon(ChevronRight)
