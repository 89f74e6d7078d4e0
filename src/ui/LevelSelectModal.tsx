import type { KoreanLevel } from '@/core/records/lesson'
import { openLevelSelectModalRoute } from '@/navigation/modalRouteOpeners'
import { useModalRoute } from '@/navigation/useModalRoute'

interface LevelSelectModalProps {
  visible: boolean
  selectedLevel: KoreanLevel | null | undefined
  onClose: () => void
  onSelectLevel: (level: KoreanLevel) => void
}

/** The level picker. Its owner clears `visible` in both callbacks. */
export function LevelSelectModal(props: LevelSelectModalProps) {
  useModalRoute(openLevelSelectModalRoute, props, 'onClose')
  return null
}
