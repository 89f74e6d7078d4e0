/*
 * Passes each Lucide glyph through the shared `icon` wrapper and exports it under the name used by
 * the run's views, which may differ from the glyph's: `Pointer` becomes `HandIcon`, and `VolumeX`
 * becomes `NoSoundIcon`.
 */
import Check from 'lucide-react-native/icons/check'
import ChevronLeft from 'lucide-react-native/icons/chevron-left'
import Mic from 'lucide-react-native/icons/mic'
import Pointer from 'lucide-react-native/icons/pointer'
import VideoOff from 'lucide-react-native/icons/video-off'
import Volume2 from 'lucide-react-native/icons/volume-2'
import VolumeX from 'lucide-react-native/icons/volume-x'
import { icon } from '@/ui/icons'

export const CheckIcon = icon(Check)
export const ChevronLeftIcon = icon(ChevronLeft)
export const HandIcon = icon(Pointer)
export const MicrophoneIcon = icon(Mic)
export const NoSoundIcon = icon(VolumeX)
export const NoVideoIcon = icon(VideoOff)
export const SpeakerIcon = icon(Volume2)
