import { type Href, usePathname, useRouter } from 'expo-router'
import { Tabs } from 'expo-router/js-tabs'
import { PlatformPressable } from 'expo-router/react-navigation'
import { type ComponentProps, useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { type ColorValue, Keyboard } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useCharacterChats } from '@/chat/useCharacterChats'
import { useInvalidateChatProgressOnDramaEpisodeCompleted } from '@/chat/useInvalidateChatProgressOnDramaEpisodeCompleted'
import { shouldDisableNonDeterministicUi } from '@/core/buildEnv'
import { usePmfSurvey } from '@/feedback/PmfSurveyProvider'
import { backToFirstTab } from '@/navigation/backToFirstTab'
import { frameTab } from '@/navigation/frameTab'
import { darkGround } from '@/navigation/stackOptions'
import {
  buildBaseTabBarStyle,
  buildDarkTabBarStyle,
  CLIP_TAB_ROUTE_NAME,
  firstSegmentOf,
  getLibraryReturnToHref,
  shouldHideRouterTabBarForPathname,
  TAB_LABEL_STYLE,
  type TabName,
  tabBarLook,
  tabLabelSize,
  tabTints,
} from '@/navigation/tabBar'
import { PremiumInterviewModal } from '@/profile/PremiumInterviewModal'
import { usePremiumInterviewModal } from '@/profile/usePremiumInterviewModal'
import { type AppIcon, BookIcon, ClapperboardIcon, HouseIcon, MessageIcon, UserIcon } from '@/ui/icons'
import { fonts } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { TabIcon, TabIconWithCountBadge } from './TabIcon'

const EPISODE_ROUTE_NAME = 'home/drama/[dramaId]/episode/[episodeId]'
const DARK_SCENES = ['chat/index', EPISODE_ROUTE_NAME]
const TABS = ['home', 'story', 'library', 'chat', 'me', 'explore']
/** For a screen that opens from others. `href: null` would close it altogether. */
const buttonless = { tabBarButton: () => null, tabBarItemStyle: { display: 'none' } } as const
/** The clips have no button of their own, so none is lit. */
const clipTints = { tabBarInactiveTintColor: tabTints.light.inactive }
const SURVEY_DELAY_MS = 1500

/**
 * The path that the tabs stand on. While a modal of the root stack lies above them the router reports the
 * modal's path: the bar then keeps its colours.
 */
function useTabsPathname(): string {
  const pathname = usePathname()
  const [last, setLast] = useState(pathname)
  if (pathname !== last && TABS.includes(firstSegmentOf(pathname) ?? '')) setLast(pathname)
  return last
}

function useSurveyTrigger() {
  const { triggerPmfSurvey } = usePmfSurvey()
  const off = shouldDisableNonDeterministicUi()
  useEffect(() => {
    if (off) return
    const timer = setTimeout(() => void triggerPmfSurvey(), SURVEY_DELAY_MS)
    return () => clearTimeout(timer)
  }, [triggerPmfSurvey, off])
}

export function TabLayout() {
  const { t } = useTranslation('common')
  const router = useRouter()
  const { width } = useAppWindow()
  const insets = useSafeAreaInsets()
  const [bottomInset] = useState(insets.bottom)
  const isModalOnTop = shouldHideRouterTabBarForPathname(usePathname())
  const pathname = useTabsPathname()
  const [unreadCount, setUnreadCount] = useState(0)
  useInvalidateChatProgressOnDramaEpisodeCompleted()
  useSurveyTrigger()

  const tabOptions = (tab: TabName, label: string, icon: AppIcon) => {
    const look = isModalOnTop ? 'hidden' : tabBarLook(tab, pathname)
    const tints = look === 'dark' ? tabTints.dark : tabTints.light
    return {
      title: label,
      // The bar draws each icon twice, so the badge would be read twice.
      tabBarAccessibilityLabel: tab === 'chat' && unreadCount > 0 ? `${label}, ${unreadCount}` : undefined,
      tabBarButtonTestID: `tab-${tab}`,
      tabBarActiveTintColor: tints.active,
      tabBarInactiveTintColor: tints.inactive,
      tabBarStyle:
        look === 'hidden'
          ? ({ display: 'none' } as const)
          : look === 'dark'
            ? buildDarkTabBarStyle(bottomInset)
            : buildBaseTabBarStyle(bottomInset),
      tabBarIcon: ({ color, size }: { color: ColorValue; size: number }) =>
        tab === 'chat' ? (
          <TabIconWithCountBadge color={String(color)} size={size} icon={icon} count={unreadCount} />
        ) : (
          <TabIcon color={String(color)} size={size} icon={icon} />
        ),
    }
  }

  /** A tab that always opens at one place. What was left open in it gives way. */
  const opens = (target: () => Href) => ({
    tabPress: (event: { preventDefault: () => void }) => {
      Keyboard.dismiss()
      event.preventDefault()
      router.dismissTo(target())
    },
  })
  const openStory = () => {
    Keyboard.dismiss()
    router.dismissTo('/(tabs)/story')
  }
  const openLibrary = (): Href => ({
    pathname: '/(tabs)/library/tabs/voca',
    params: { returnTo: getLibraryReturnToHref(firstSegmentOf(pathname)) },
  })

  return (
    <>
      <Tabs
        screenLayout={frameTab}
        UNSTABLE_router={backToFirstTab}
        detachInactiveScreens={false}
        screenOptions={({ route }) => ({
          headerShown: false,
          sceneStyle: DARK_SCENES.includes(route.name) && darkGround,
          tabBarLabelPosition: 'below-icon',
          tabBarLabelStyle: { ...TAB_LABEL_STYLE, fontSize: tabLabelSize(width), fontFamily: fonts.medium },
          // Beside an icon, and with no room to grow.
          tabBarAllowFontScaling: false,
          tabBarButton: TabBarButton,
        })}
      >
        <Tabs.Screen
          name="home/index"
          options={tabOptions('home', t('labels.home'), HouseIcon)}
          listeners={opens(() => '/(tabs)/home')}
        />
        <Tabs.Screen
          name="story"
          options={{
            ...tabOptions('story', t('labels.course'), ClapperboardIcon),
            tabBarButton: (props) => <StoryTabBarButton {...props} onPress={openStory} />,
          }}
        />
        <Tabs.Screen
          name="library"
          options={tabOptions('library', t('labels.library'), BookIcon)}
          listeners={opens(openLibrary)}
        />
        <Tabs.Screen
          name={CLIP_TAB_ROUTE_NAME}
          options={{ ...buttonless, tabBarStyle: buildBaseTabBarStyle(bottomInset), ...clipTints }}
        />
        <Tabs.Screen
          name={EPISODE_ROUTE_NAME}
          options={{ ...buttonless, tabBarStyle: { display: 'none' } }}
        />
        <Tabs.Screen name="home/streak-share" options={{ ...buttonless, tabBarStyle: { display: 'none' } }} />
        <Tabs.Screen
          name="chat/index"
          options={tabOptions('chat', t('labels.chat'), MessageIcon)}
          listeners={opens(() => '/(tabs)/chat')}
        />
        <Tabs.Screen
          name="me"
          options={tabOptions('me', t('labels.me'), UserIcon)}
          listeners={{ tabPress: () => Keyboard.dismiss() }}
        />
      </Tabs>
      <UnreadChats onCount={setUnreadCount} />
      {!shouldDisableNonDeterministicUi() && <InterviewInvitation />}
    </>
  )
}

/** Chats change with the streak, and all tabs are drawn anew with their layout: it hears of the number only. */
function UnreadChats({ onCount }: { onCount: (count: number) => void }) {
  const { activeChats } = useCharacterChats()
  const count = activeChats.reduce((sum, chat) => sum + Math.max(0, chat.unreadCount), 0)
  useEffect(() => onCount(count), [count, onCount])
  return null
}

function InterviewInvitation() {
  const { visible, close, claim } = usePremiumInterviewModal()
  return <PremiumInterviewModal visible={visible} onClose={close} onClaim={claim} />
}

/** It yields at touch-down: the tab itself may take a moment. */
const TabBarButton = (props: ComponentProps<typeof PlatformPressable>) => (
  <PlatformPressable {...props} pressOpacity={0.5} />
)

/** The story tab leads back to its home from any depth, which the navigator's own press would not do. */
function StoryTabBarButton({
  onPress,
  ...props
}: ComponentProps<typeof PlatformPressable> & { onPress: () => void }) {
  return (
    <TabBarButton
      {...props}
      onPress={(event) => {
        event?.preventDefault?.()
        onPress()
      }}
    />
  )
}
