import Check from 'lucide-react-native/icons/check'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import Mic from 'lucide-react-native/icons/mic'
import RotateCcw from 'lucide-react-native/icons/rotate-ccw'
import Settings from 'lucide-react-native/icons/settings'
import Turtle from 'lucide-react-native/icons/turtle'
import Volume2 from 'lucide-react-native/icons/volume-2'
import { icon } from '@/ui/icons'

export const CheckIcon = icon(Check)
export const ChevronRightIcon = icon(ChevronRight)
export const MicrophoneIcon = icon(Mic)
export const ResetIcon = icon(RotateCcw)
export const SettingsIcon = icon(Settings)
export const SlowIcon = icon(Turtle)
export const SpeakerIcon = icon(Volume2)
