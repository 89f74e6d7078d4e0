import { NpsModalContent } from '@/feedback/NpsModalContent'
import { createModalRoute } from './createModalRoute'

export const NpsModalRoute = createModalRoute(NpsModalContent, {
  immediate: ['onClose', 'onSubmit'],
  withArgument: ['onClose', 'onSubmit'],
})
