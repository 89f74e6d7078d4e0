import ArrowLeft from 'lucide-react-native/icons/arrow-left'
import BookOpen from 'lucide-react-native/icons/book-open'
import ChevronDown from 'lucide-react-native/icons/chevron-down'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import CirclePlay from 'lucide-react-native/icons/circle-play'
import Clapperboard from 'lucide-react-native/icons/clapperboard'
import CloudAlert from 'lucide-react-native/icons/cloud-alert'
import House from 'lucide-react-native/icons/house'
import Languages from 'lucide-react-native/icons/languages'
import MessageCircle from 'lucide-react-native/icons/message-circle'
import MessagesSquare from 'lucide-react-native/icons/messages-square'
import Settings from 'lucide-react-native/icons/settings'
import Sparkles from 'lucide-react-native/icons/sparkles'
import User from 'lucide-react-native/icons/user'
import WifiOff from 'lucide-react-native/icons/wifi-off'
import X from 'lucide-react-native/icons/x'
import type { ComponentType } from 'react'

interface IconProps {
  size: number
  color: string
  fill?: string
  strokeWidth?: number
}

export type AppIcon = ComponentType<IconProps>

/** Icons are imported one by one: the collection would load them all. The browser's types lack their colours. */
export const icon = (component: unknown) => component as AppIcon

export const BackIcon = icon(ArrowLeft)
export const BookIcon = icon(BookOpen)
export const BusyIcon = icon(CloudAlert)
export const ChevronDownIcon = icon(ChevronDown)
export const ChevronRightIcon = icon(ChevronRight)
export const ClapperboardIcon = icon(Clapperboard)
export const CloseIcon = icon(X)
export const HouseIcon = icon(House)
export const LanguagesIcon = icon(Languages)
export const MessageIcon = icon(MessageCircle)
export const MessagesIcon = icon(MessagesSquare)
export const PlayIcon = icon(CirclePlay)
export const OfflineIcon = icon(WifiOff)
export const SettingsIcon = icon(Settings)
export const SparklesIcon = icon(Sparkles)
export const UserIcon = icon(User)
