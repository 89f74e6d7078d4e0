import { router, useIsFocused, useNavigation } from 'expo-router'
import { useRoute } from 'expo-router/react-navigation'
import { useCallback, useLayoutEffect, useState } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { buildCourseAnchorHref, goToChatSession } from '@/navigation/routerHrefs'
import { buildDarkTabBarStyle } from '@/navigation/tabBar'
import { useTouchShield } from '@/ui/useTouchShield'
import { readChatRoute, tabsShowingDrama } from '../model/chatRoute'
import type { ChatSection } from '../types'
import { useChatEntrypoint } from './useChatEntrypoint'

/** What the chat tab shows. The address is the only record of it, so a tapped notification always wins. */
export function useChatTab() {
  const navigation = useNavigation()
  const route = readChatRoute(useRoute().params)
  const userId = useResolvedAuthUserId()
  const [bottomInset] = useState(useSafeAreaInsets().bottom)
  const { sessionId, isCall } = route
  const { entrypoint, isLooking } = useChatEntrypoint(userId, sessionId)

  // Kept here, so that a closed room gives way to the section it was opened from.
  const [section, setSection] = useState<ChatSection>('characters')
  const [autoStartFor, setAutoStartFor] = useState<string | null>(null)
  const consumeAutoStart = useCallback(() => setAutoStartFor(null), [])

  const isList = !(isCall && sessionId) && !isLooking && !entrypoint
  useTouchShield(isList)
  useLayoutEffect(() => {
    const tabBarStyle = buildDarkTabBarStyle(bottomInset)
    navigation.setOptions({ tabBarStyle: isList ? tabBarStyle : { display: 'none' } })
    return () => navigation.setOptions({ tabBarStyle })
  }, [navigation, isList, bottomInset])

  /** The tab stays when another one is opened: it must not keep the room. */
  const emptyTab = () => {
    consumeAutoStart()
    navigation.replaceParams({} as never)
  }

  return {
    route,
    userId,
    entrypoint,
    isLooking,
    section,
    setSection,
    isFocused: useIsFocused(),
    autoStartCall: autoStartFor !== null && autoStartFor === entrypoint?.id,
    consumeAutoStart,
    open(id: string, { withCall = false } = {}) {
      setAutoStartFor(withCall ? id : null)
      goToChatSession({ sessionId: id })
    },
    close() {
      const [dramaTab] = route.returnsToDrama ? tabsShowingDrama(navigation.getState()) : []
      if (!dramaTab) {
        consumeAutoStart()
        return goToChatSession({})
      }
      emptyTab()
      // The tabs' own way back leads to the first tab.
      navigation.dispatch({ type: 'JUMP_TO', payload: { name: dramaTab } })
    },
    openStories() {
      emptyTab()
      router.replace(buildCourseAnchorHref({ screen: 'Story' }))
    },
  }
}
