import type { ReactNode } from 'react'
import { openCharacterSelectModalRoute } from '@/navigation/modalRouteOpeners'
import { useModalRoute } from '@/navigation/useModalRoute'

interface CharacterSelectModalProps {
  visible: boolean
  onClose: () => void
  /** The picker. */
  content: ReactNode
}

/** Shows the picker on a route of its own. Its owner clears `visible` when it hears of the closing. */
export function CharacterSelectModal(props: CharacterSelectModalProps) {
  useModalRoute(openCharacterSelectModalRoute, props, 'onClose')
  return null
}
