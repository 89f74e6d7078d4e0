import { useFocusEffect, useIsFocused, useLocalSearchParams, useNavigation } from 'expo-router'
import { useCallback } from 'react'
import { useTranslation } from 'react-i18next'
import { BackHandler, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { DramaEvents } from '@/core/analyticsEvents'
import { captureEvent } from '@/core/usePostHogCapture'
import { LessonResumeModal } from '@/courses/LessonResumeModal'
import { readStringParam } from '@/navigation/routeParamReaders'
import { buildDramaEpisodeHref } from '@/navigation/routerHrefs'
import { useBackFromLoneScreen } from '@/navigation/useBackFromLoneScreen'
import { useScreenRouter } from '@/navigation/useScreenRouter'
import { CenterToast } from '@/ui/CenterToast'
import { ClockColor } from '@/ui/ClockColor'
import { EmptyState } from '@/ui/EmptyState'
import { ClapperboardIcon } from '@/ui/icons'
import { LockedToast } from '@/ui/LockedToast'
import { semanticColors } from '@/ui/semanticColors'
import { useLockedToast } from '@/ui/useLockedToast'
import { WaitingPage } from '@/ui/WaitingPage'
import { DramaChatBadge } from '../components/DramaChatBadge'
import { DramaDetailScreen } from '../components/DramaDetailScreen'
import { DramaWaitingView } from '../components/DramaGate'
import { DramaBackButton } from '../components/DramaPlayerControls'
import { useCompletedEpisodeSheet } from '../hooks/useCompletedEpisodeSheet'
import { useDramaChat } from '../hooks/useDramaChat'
import { findNumberToFinish } from '../model/dramaDetail'
import type { DramaCatalogEpisode } from '../types'
import { useDramaCatalog } from '../useDramaCatalog'

/** After flash cards, and with nothing below, back leads to the story tab's first screen. */
function useBack(isAfterFlashCards: boolean) {
  const router = useScreenRouter()
  const navigation = useNavigation()
  const goBack = useCallback(() => {
    if (!navigation.isFocused()) return true
    if (!isAfterFlashCards && (navigation.getState()?.index ?? 0) > 0) router.back()
    else router.dismissTo('/(tabs)/story')
    return true
  }, [isAfterFlashCards, navigation, router])
  useFocusEffect(
    useCallback(() => {
      const listener = isAfterFlashCards ? BackHandler.addEventListener('hardwareBackPress', goBack) : null
      return () => listener?.remove()
    }, [isAfterFlashCards, goBack]),
  )
  useBackFromLoneScreen(navigation, goBack)
  return goBack
}

/** The story tab's page of one drama. */
export function StoryDramaRoute() {
  const { t, i18n } = useTranslation(['course', 'common'])
  const router = useScreenRouter()
  const isFocused = useIsFocused()
  const { top } = useSafeAreaInsets()
  const params = useLocalSearchParams()
  const dramaId = readStringParam(params.dramaId) ?? ''
  const locale = readStringParam(params.locale) || i18n.language
  const goBack = useBack(readStringParam(params.backTarget) === 'story')
  const { dramas, hasFailed, retry } = useDramaCatalog()
  const drama = dramas?.find((one) => one.dramaId === dramaId && one.isStoryVisible !== false)
  const chat = useDramaChat(drama?.episodes)

  const play = (episodeId: string) =>
    router.push(buildDramaEpisodeHref({ dramaId, episodeId, locale, entryNonce: Date.now() }))
  const completed = useCompletedEpisodeSheet(dramaId, locale, play)
  const { showLockedToast, ...toast } = useLockedToast()
  const onEpisodePress = (episode: DramaCatalogEpisode) => {
    if (!episode.isPlayable) {
      captureEvent(DramaEvents.LOCKED_EPISODE_TAP, {
        drama_id: dramaId,
        episode_id: episode.episodeId,
        requires_previous_completion: episode.requiresPreviousCompletion ?? false,
      })
      const number = findNumberToFinish(drama?.episodes ?? [], episode)
      showLockedToast(
        number
          ? t('courseOverview.lockedEpisodeToast', { episode: number })
          : t('courseOverview.footer.comingSoon'),
      )
    } else if (episode.isCompleted) completed.open(episode)
    else play(episode.episodeId)
  }

  return (
    <View style={styles.screen} testID="screen-drama-detail">
      {isFocused && <ClockColor color="light" />}
      {drama ? (
        <DramaDetailScreen
          drama={drama}
          locale={locale}
          onEpisodePress={onEpisodePress}
          chatBadge={chat.badge && <DramaChatBadge {...chat.badge} />}
        />
      ) : dramas ? (
        <EmptyState dark icon={ClapperboardIcon} title={t('story.detailUnavailable')} />
      ) : (
        <WaitingPage dark hasFailed={hasFailed} onRetry={retry} testID="drama-detail-waiting" />
      )}
      <DramaBackButton
        label={t('common:buttons.back')}
        onPress={goBack}
        ground={semanticColors.nightSurface}
        testID="drama-detail-back"
      />
      {completed.isBuilding && <DramaWaitingView isSheer onBack={goBack} />}
      <CenterToast
        visible={chat.showsLockedToast}
        title={t('story.lockedChatToastTitle')}
        message={t('story.lockedChatToastMessage')}
      />
      <LockedToast {...toast} t={t} topOffset={top + 68} />
      <LessonResumeModal {...completed.sheet} />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: semanticColors.night } })
