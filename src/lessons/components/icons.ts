import ChevronRight from 'lucide-react-native/icons/chevron-right'
import Heart from 'lucide-react-native/icons/heart'
import RotateCcw from 'lucide-react-native/icons/rotate-ccw'
import Settings from 'lucide-react-native/icons/settings'
import Volume2 from 'lucide-react-native/icons/volume-2'
import X from 'lucide-react-native/icons/x'
import type { ComponentType } from 'react'

type IconProps = { size: number; color: string; fill?: string; strokeWidth?: number }

/** Icons one by one: the collection would load them all. The browser's svg types lack the colours. */
const icon = (component: unknown) => component as ComponentType<IconProps>

export const ChevronRightIcon = icon(ChevronRight)
export const HeartIcon = icon(Heart)
export const RepeatIcon = icon(RotateCcw)
export const SettingsIcon = icon(Settings)
export const SpeakerIcon = icon(Volume2)
export const CloseIcon = icon(X)
