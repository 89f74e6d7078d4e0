import Layers from 'lucide-react-native/icons/layers'
import { type AppIcon, ClapperboardIcon, icon, LanguagesIcon } from '@/ui/icons'
import { getHomeLearningPathNodeColors } from '../homeLearningPath'
import type {
  HomeLearningPathNodeAlign,
  HomeLearningPathNodeKind,
  HomeLearningPathNodeStatus,
  HomeLearningPathNodeTone,
} from '../types'

export const NODE_ICONS: Record<HomeLearningPathNodeKind, AppIcon> = {
  story: ClapperboardIcon,
  voca: LanguagesIcon,
  flash_card: icon(Layers),
}

/** Where a node's row stands in the path area. */
export const ROW_PLACES = {
  center: { left: '50%', marginLeft: -74 },
  left: { left: 42 },
  leftDeep: { left: 24 },
  right: { right: 36 },
  rightDeep: { right: 16 },
} as const satisfies Record<HomeLearningPathNodeAlign, object>

export const getHomeLearningPathNodeButtonTone = (
  status: HomeLearningPathNodeStatus,
  tone: HomeLearningPathNodeTone,
): HomeLearningPathNodeTone => (status === 'locked' ? 'gray' : tone)

export function hexToRgba(hex: string, alpha: number): string {
  const digits = hex.replace('#', '')
  if (!/^[0-9a-f]{6}$/i.test(digits)) return hex
  const [red, green, blue] = [0, 2, 4].map((at) => Number.parseInt(digits.slice(at, at + 2), 16))
  return `rgba(${red}, ${green}, ${blue}, ${alpha})`
}

type NodeLook = {
  fill: string
  border: string
  borderWidth: number
  /** The lower edge that the button stands on and sinks into. */
  edge: string
  shadow: string
  face: string
  faceBorder: string
  opacity: number
  pictureOpacity: number
  icon: string
  iconGround: string
}

const face = {
  face: '#F8F8FA',
  faceBorder: '#FFFFFF',
  pictureOpacity: 1,
  iconGround: hexToRgba('#FFFFFF', 0.2),
}

export function getNodeLook(
  status: HomeLearningPathNodeStatus,
  tone: HomeLearningPathNodeTone,
  withPicture: boolean,
): NodeLook {
  const colors = getHomeLearningPathNodeColors({ tone: getHomeLearningPathNodeButtonTone(status, tone) })
  switch (status) {
    case 'locked':
      return {
        fill: '#F5F7F9',
        border: '#E7E9EF',
        borderWidth: 1,
        edge: '#DFE2E9',
        shadow: '0 8px 6px rgba(35, 38, 48, 0.05)',
        face: '#F8F9FB',
        faceBorder: '#FFFFFF',
        opacity: 1,
        pictureOpacity: 0.4,
        icon: colors.icon,
        iconGround: hexToRgba('#FFFFFF', 0.5),
      }
    case 'active':
      return {
        ...face,
        fill: withPicture ? '#FFFFFF' : colors.background,
        border: colors.highlight,
        borderWidth: 2,
        edge: '#E24F4C',
        shadow: `0 12px 14px ${hexToRgba(colors.highlight, 0.28)}`,
        face: withPicture ? face.face : 'transparent',
        faceBorder: 'transparent',
        opacity: 1,
        icon: colors.icon,
      }
    default:
      return {
        ...face,
        fill: colors.background,
        border: colors.border,
        borderWidth: 1,
        edge: colors.border,
        shadow: `0 8px 8px ${hexToRgba(colors.border, 0.22)}`,
        face: withPicture ? face.face : 'transparent',
        faceBorder: colors.border,
        opacity: 0.96,
        pictureOpacity: 0.92,
        icon: colors.icon,
      }
  }
}
