import ArrowUp from 'lucide-react-native/icons/arrow-up'
import Bell from 'lucide-react-native/icons/bell'
import Check from 'lucide-react-native/icons/check'
import CornerDownLeft from 'lucide-react-native/icons/corner-down-left'
import Lock from 'lucide-react-native/icons/lock'
import Mic from 'lucide-react-native/icons/mic'
import Pause from 'lucide-react-native/icons/pause'
import PenLine from 'lucide-react-native/icons/pen-line'
import Phone from 'lucide-react-native/icons/phone'
import Play from 'lucide-react-native/icons/play'
import Search from 'lucide-react-native/icons/search'
import Volume2 from 'lucide-react-native/icons/volume-2'
import type { TextStyle, ViewStyle } from 'react-native'
import { icon } from '@/ui/icons'
import { moving, still } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { fonts, radius, spacing, typeScale } from '@/ui/tokens'

export const BellIcon = icon(Bell)
export const CheckIcon = icon(Check)
export const EnterIcon = icon(CornerDownLeft)
export const LockIcon = icon(Lock)
export const MicIcon = icon(Mic)
export const PauseIcon = icon(Pause)
export const PenIcon = icon(PenLine)
export const PhoneIcon = icon(Phone)
export const ResumeIcon = icon(Play)
export const SearchIcon = icon(Search)
export const SendIcon = icon(ArrowUp)
export const SpeakerIcon = icon(Volume2)

/** What the dark screens of the chat need beside the app's colours. */
export const dark = {
  line: '#3A3233',
  raised: '#332C2D',
  hint: '#A89D9C',
  /** The learner's bubble: the accent, deep enough for small white text. */
  own: '#C93B3A',
  accent: '#33201F',
  wrong: '#3D2022',
  right: '#143328',
} as const

export const card = {
  gap: spacing.md,
  padding: spacing.lg,
  borderRadius: radius.xl,
  backgroundColor: semanticColors.nightSurface,
} as const satisfies ViewStyle

/** The caret shows the focus. */
export const field = {
  color: semanticColors.white,
  fontFamily: fonts.regular,
  fontSize: typeScale.body.fontSize,
  outlineWidth: 0,
} as const satisfies TextStyle

export const sheet = {
  flexShrink: 1,
  borderTopLeftRadius: radius.sheet,
  borderTopRightRadius: radius.sheet,
  backgroundColor: semanticColors.nightSurface,
} as const satisfies ViewStyle

const slideIn = (translateY: number) =>
  still
    ? undefined
    : moving({
        animationName: {
          '0%': { opacity: 0, transform: [{ translateY }] },
          '100%': { opacity: 1, transform: [{ translateY: 0 }] },
        },
        animationDuration: '220ms',
        animationTimingFunction: 'ease-out',
      })

export const rise = slideIn(8)
export const drop = slideIn(-24)
