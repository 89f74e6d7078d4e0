import { useGlobalSearchParams } from 'expo-router'
import { VideoScreen } from '@/clips/VideoScreen'
import { useLibraryFloatingTabBarMetrics } from '@/navigation/useLibraryFloatingTabBarMetrics'
import { useScreenRouter } from '@/navigation/useScreenRouter'
import { LibraryFirstVisitModal } from '../components/LibraryFirstVisitModal'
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

/** The tab of those who have chosen none. */
export function LibraryVocaTabRoute() {
  const router = useScreenRouter()
  const { returnTo } = useGlobalSearchParams()
  return (
    <>
      <LibraryTabRouteScreen initialTab="voca" />
      <LibraryFirstVisitModal
        onChoose={(tab) => router.navigate({ pathname: `/(tabs)/library/tabs/${tab}`, params: { returnTo } })}
      />
    </>
  )
}

export const LibraryRoleplayTabRoute = () => <LibraryTabRouteScreen initialTab="roleplaying" />
export const LibraryClipTabRoute = () => <LibraryTabRouteScreen initialTab="clip" />
