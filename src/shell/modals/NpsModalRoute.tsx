import { NpsModalContent } from '@/profile/NpsModalContent'
import { createModalRoute } from './createModalRoute'

export const NpsModalRoute = createModalRoute(NpsModalContent, { immediate: ['onClose'] })
