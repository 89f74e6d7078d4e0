import { StandInModal } from '@/ui/StandInModal'

export interface ClipBookmarkModalContentProps {
  items: unknown[]
  onClose: () => void
  onSelectVideo: (videoId: string, categoryId: string) => void
}

export function ClipBookmarkModalContent({ onClose }: ClipBookmarkModalContentProps) {
  return <StandInModal titleKey="common:clip.bookmarks.title" onClose={() => onClose()} />
}
