import { useTranslation } from 'react-i18next'
import { useLibraryFloatingTabBarMetrics } from '@/navigation/useLibraryFloatingTabBarMetrics'
import { EmptyState } from '@/ui/EmptyState'
import { PlayIcon } from '@/ui/icons'
import { FreestyleScreen, type LibraryTab } from './FreestyleScreen'

function LibraryTabRouteScreen({ initialTab }: { initialTab: LibraryTab }) {
  const { contentBottomInset } = useLibraryFloatingTabBarMetrics()
  return (
    <FreestyleScreen
      route={{ params: { initialTab } }}
      clipContent={initialTab === 'clip' && <NoClipsYet />}
      bottomOverlayInset={contentBottomInset}
    />
  )
}

function NoClipsYet() {
  const { t } = useTranslation('common')
  return <EmptyState dark icon={PlayIcon} title={t('library.freestyle.empty')} />
}

export const LibraryAlphabetTabRoute = () => <LibraryTabRouteScreen initialTab="cardlesson" />
export const LibraryVocaTabRoute = () => <LibraryTabRouteScreen initialTab="voca" />
export const LibraryRoleplayTabRoute = () => <LibraryTabRouteScreen initialTab="roleplaying" />
export const LibraryClipTabRoute = () => <LibraryTabRouteScreen initialTab="clip" />
