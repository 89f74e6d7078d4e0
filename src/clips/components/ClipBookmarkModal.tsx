import { openClipBookmarkModalRoute } from '@/navigation/modalRouteOpeners'
import { useModalRoute } from '@/navigation/useModalRoute'
import type { ClipBookmarkModalContentProps } from '../ClipBookmarkModalContent'

/** Shows the bookmarks as a sheet with a route of its own. */
export function ClipBookmarkModal(props: ClipBookmarkModalContentProps & { visible: boolean }) {
  useModalRoute<ClipBookmarkModalContentProps>(openClipBookmarkModalRoute, props, 'onClose')
  return null
}
