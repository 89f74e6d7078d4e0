import ChevronLeft from 'lucide-react-native/icons/chevron-left'
import Layers from 'lucide-react-native/icons/layers'
import Pause from 'lucide-react-native/icons/pause'
import Play from 'lucide-react-native/icons/play'
import RotateCcw from 'lucide-react-native/icons/rotate-ccw'
import Turtle from 'lucide-react-native/icons/turtle'
import Type from 'lucide-react-native/icons/type'
import Volume2 from 'lucide-react-native/icons/volume-2'
import { icon } from '@/ui/icons'

export const ChevronLeftIcon = icon(ChevronLeft)
export const ChunksIcon = icon(Layers)
export const PauseIcon = icon(Pause)
export const PlayIcon = icon(Play)
export const ReplayIcon = icon(RotateCcw)
export const SlowIcon = icon(Turtle)
export const SpeakerIcon = icon(Volume2)
export const WordsIcon = icon(Type)
