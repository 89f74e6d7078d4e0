import CalendarClock from 'lucide-react-native/icons/calendar-clock'
import Check from 'lucide-react-native/icons/check'
import ChevronLeft from 'lucide-react-native/icons/chevron-left'
import Phone from 'lucide-react-native/icons/phone'
import PhoneCall from 'lucide-react-native/icons/phone-call'
import PhoneOff from 'lucide-react-native/icons/phone-off'
import Volume2 from 'lucide-react-native/icons/volume-2'
import { StyleSheet, type ViewStyle } from 'react-native'
import { icon } from '@/ui/icons'
import { moving, still } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { radius, shadow, spacing } from '@/ui/tokens'

export const CalendarIcon = icon(CalendarClock)
export const CheckIcon = icon(Check)
export const ChevronLeftIcon = icon(ChevronLeft)
export const PhoneIcon = icon(Phone)
export const PhoneCallIcon = icon(PhoneCall)
export const PhoneOffIcon = icon(PhoneOff)
export const SpeakerIcon = icon(Volume2)

export const CORAL = semanticColors.point
export const MIC_ACTIVE = '#fb318c'
export const MUTED = '#A89D9C'
/** The learner's bubble: the accent, deep enough for small white text. */
export const OWN = '#C93B3A'
export const HANG_UP = '#E5484D'
export const RAISED = '#332C2D'
export const DARK_LINE = '#3A3233'
export const DIMMED = 'rgba(0, 0, 0, 0.55)'

export const dimmedLayer = {
  ...StyleSheet.absoluteFill,
  alignItems: 'center',
  justifyContent: 'center',
  padding: spacing.xl,
  backgroundColor: DIMMED,
} as const satisfies ViewStyle

export const whiteCard = {
  borderRadius: radius.sheet,
  backgroundColor: semanticColors.white,
  ...shadow.raised,
} as const satisfies ViewStyle

const slideIn = (translateY: number, ms: number) =>
  still
    ? undefined
    : moving({
        animationName: {
          '0%': { opacity: 0, transform: [{ translateY }] },
          '100%': { opacity: 1, transform: [{ translateY: 0 }] },
        },
        animationDuration: `${ms}ms`,
        animationTimingFunction: 'ease-out',
      })

export const fadeIn = slideIn(0, 200)
export const rise = slideIn(8, 220)
export const slideUp = slideIn(48, 260)
export const slideDown = slideIn(-220, 380)

/** A ring behind something round, which grows and fades again and again. */
export const pulse = (ms: number, scale: number, opacity: number): ViewStyle[] => [
  { ...StyleSheet.absoluteFill, borderRadius: radius.full, opacity },
  still
    ? {}
    : moving({
        animationName: {
          '0%': { opacity, transform: [{ scale: 1 }] },
          '100%': { opacity: 0, transform: [{ scale }] },
        },
        animationDuration: `${ms}ms`,
        animationTimingFunction: 'ease-out',
        animationIterationCount: 'infinite',
      }),
]
