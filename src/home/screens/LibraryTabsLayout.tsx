import { type Href, useGlobalSearchParams } from 'expo-router'
import { Tabs } from 'expo-router/js-tabs'
import { useTranslation } from 'react-i18next'
import { Keyboard } from 'react-native'
import { backToLastTab } from '@/navigation/backToLastTab'
import { frameTab } from '@/navigation/frameTab'
import { readStringParam } from '@/navigation/routeParamReaders'
import { useLibraryFloatingTabBarMetrics } from '@/navigation/useLibraryFloatingTabBarMetrics'
import { useScreenRouter } from '@/navigation/useScreenRouter'
import { getLibraryBackHref, LibraryFloatingTabBar } from '../components/LibraryFloatingTabBar'

/** The library's sub-tabs under a floating bar of their own. */
export function LibraryTabsLayout() {
  const { t } = useTranslation('common')
  const router = useScreenRouter()
  const { bottomOffset } = useLibraryFloatingTabBarMetrics()
  const returnTo = getLibraryBackHref(readStringParam(useGlobalSearchParams().returnTo))
  const leave = () => {
    Keyboard.dismiss()
    router.replace(returnTo as Href)
  }
  const tab = (name: string, title: string) => (
    <Tabs.Screen key={name} name={name} options={{ title, tabBarButtonTestID: `library-tabs-${name}` }} />
  )
  return (
    <Tabs
      screenLayout={frameTab}
      backBehavior="history"
      UNSTABLE_router={backToLastTab}
      detachInactiveScreens={false}
      screenOptions={{ headerShown: false }}
      tabBar={(props) => (
        <LibraryFloatingTabBar {...props} bottomOffset={bottomOffset} returnTo={returnTo} onBack={leave} />
      )}
    >
      {/* The bar has an order of its own. */}
      {tab('voca', t('library.freestyle.tabs.voca'))}
      {tab('alphabet', t('library.freestyle.tabs.cardLesson'))}
      {tab('roleplay', t('library.freestyle.tabs.rolePlaying'))}
      {tab('clip', t('labels.clip'))}
    </Tabs>
  )
}
