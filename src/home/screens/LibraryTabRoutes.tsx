import { VideoScreen } from '@/clips/VideoScreen'
import { useLibraryFloatingTabBarMetrics } from '@/navigation/useLibraryFloatingTabBarMetrics'
import { FreestyleScreen, type LibraryTab } from './FreestyleScreen'

function LibraryTabRouteScreen({ initialTab }: { initialTab: LibraryTab }) {
  const { contentBottomInset } = useLibraryFloatingTabBarMetrics()
  return (
    <FreestyleScreen
      route={{ params: { initialTab } }}
      clipContent={initialTab === 'clip' && <VideoScreen />}
      bottomOverlayInset={contentBottomInset}
    />
  )
}

export const LibraryAlphabetTabRoute = () => <LibraryTabRouteScreen initialTab="cardlesson" />
export const LibraryVocaTabRoute = () => <LibraryTabRouteScreen initialTab="voca" />
export const LibraryRoleplayTabRoute = () => <LibraryTabRouteScreen initialTab="roleplaying" />
export const LibraryClipTabRoute = () => <LibraryTabRouteScreen initialTab="clip" />
