import { openPremiumInterviewModalRoute } from '@/navigation/modalRouteOpeners'
import { useModalRoute } from '@/navigation/useModalRoute'

interface PremiumInterviewModalProps {
  visible: boolean
  onClose: () => void
  onClaim: () => void
}

export function PremiumInterviewModal(props: PremiumInterviewModalProps) {
  useModalRoute(openPremiumInterviewModalRoute, props, 'onClose')
  return null
}
