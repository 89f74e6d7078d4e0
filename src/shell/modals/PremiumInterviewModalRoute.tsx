import { PremiumInterviewModalContent } from '@/profile/PremiumInterviewModalContent'
import { createModalRoute } from './createModalRoute'
import { sheetLooks } from './sheetLooks'

export const PremiumInterviewModalRoute = createModalRoute(PremiumInterviewModalContent, {
  immediate: ['onClose', 'onClaim'],
  sheet: sheetLooks['premium-interview-modal'],
})
