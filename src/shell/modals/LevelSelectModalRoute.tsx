import { LevelSelectModalContent } from '@/ui/LevelSelectModalContent'
import { createModalRoute } from './createModalRoute'

export const LevelSelectModalRoute = createModalRoute(LevelSelectModalContent, {
  immediate: ['onClose', 'onSelectLevel'],
  withArgument: ['onSelectLevel'],
})
