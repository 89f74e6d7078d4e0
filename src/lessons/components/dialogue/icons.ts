import Mic from 'lucide-react-native/icons/mic'
import Pencil from 'lucide-react-native/icons/pencil'
import SendHorizontal from 'lucide-react-native/icons/send-horizontal'
import { icon } from '@/ui/icons'

export const MicrophoneIcon = icon(Mic)
export const PencilIcon = icon(Pencil)
export const SendIcon = icon(SendHorizontal)
