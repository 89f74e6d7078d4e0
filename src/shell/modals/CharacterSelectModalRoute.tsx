import { CharacterSelectModalContent } from '@/characters/CharacterSelectModalContent'
import { createModalRoute } from './createModalRoute'

export const CharacterSelectModalRoute = createModalRoute(CharacterSelectModalContent, {
  immediate: ['onClose'],
})
