import Check from 'lucide-react-native/icons/check'
import ChevronLeft from 'lucide-react-native/icons/chevron-left'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import Eye from 'lucide-react-native/icons/eye'
import Picture from 'lucide-react-native/icons/image'
import RotateCcw from 'lucide-react-native/icons/rotate-ccw'
import Volume2 from 'lucide-react-native/icons/volume-2'
import VolumeOff from 'lucide-react-native/icons/volume-off'
import X from 'lucide-react-native/icons/x'
import { icon } from '@/ui/icons'

export const CheckIcon = icon(Check)
export const ChevronLeftIcon = icon(ChevronLeft)
export const ChevronRightIcon = icon(ChevronRight)
export const CrossIcon = icon(X)
export const EyeIcon = icon(Eye)
export const NoSoundIcon = icon(VolumeOff)
export const PictureIcon = icon(Picture)
export const RepeatIcon = icon(RotateCcw)
export const SpeakerIcon = icon(Volume2)
