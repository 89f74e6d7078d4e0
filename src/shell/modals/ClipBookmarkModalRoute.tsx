import { ClipBookmarkModalContent } from '@/clips/ClipBookmarkModalContent'
import { createModalRoute } from './createModalRoute'
import { sheetLooks } from './sheetLooks'

export const ClipBookmarkModalRoute = createModalRoute(ClipBookmarkModalContent, {
  immediate: ['onClose'],
  sheet: sheetLooks['clip-bookmark-modal'],
})
