import { useIsFocused, useLocalSearchParams, useNavigation } from 'expo-router'
import { useNavigationState, useRoute } from 'expo-router/react-navigation'
import { useEffect, useMemo, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { prefetchRemoteImage } from '@/core/prefetchRemoteImage'
import { useLatestRef } from '@/core/useLatestRef'
import { DramaCompletionSurveyModal } from '@/feedback/DramaCompletionSurveyModal'
import { OnboardingSessionService } from '@/learner/onboardingSessionService'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { type RawParam, readBooleanParam, readStringParam } from '@/navigation/routeParamReaders'
import { useBackFromLoneScreen } from '@/navigation/useBackFromLoneScreen'
import { ClockColor } from '@/ui/ClockColor'
import { SystemBack } from '@/ui/SystemBack'
import { DramaCompletionActions } from '../components/DramaCompletionActions'
import { DramaErrorView, DramaWaitingView } from '../components/DramaGate'
import { DramaPlayerScreen } from '../components/DramaPlayerScreen'
import { dramaColors } from '../components/look'
import { useDramaFlashCardLauncher } from '../hooks/useDramaFlashCardLauncher'
import { useDramaRouteRuntimePayload } from '../hooks/useDramaRouteRuntimePayload'
import { createEpisodeMemory, type EpisodeMemory, useEpisodeEnding } from '../hooks/useEpisodeEnding'
import { readEpisodePlace } from '../hooks/useEpisodePlace'
import { describePlayed, type EpisodeWays, type Played, useLeaveEpisode } from '../hooks/useLeaveEpisode'
import { useMetWords } from '../hooks/useMetWords'
import { getReviewableLearningItemIds } from '../model/encounters'
import { findLead } from '../model/episodeGraph'
import type { DramaPlayerState } from '../model/playerState'
import { createDramaTracking, type DramaTracking } from '../services/dramaTracking'
import { askToSignUp } from '../services/episodeSignup'
import type { DramaFallbackPath, DramaRouteMode } from '../types'

type RouteProps = { fallbackPath: DramaFallbackPath; routeMode: DramaRouteMode }
type EntryProps = {
  fallbackPath: DramaFallbackPath
  tracking: DramaTracking
  memory: EpisodeMemory
  /** Null for an entry whose address can't tell it from a later one. */
  opening: string | null
}

const SOURCES = { '/(tabs)/home': 'unknown', '/(tabs)/library': 'library', '/(tabs)/story': 'story' } as const

const readRequiredStringParam = (value: RawParam) => readStringParam(value)?.trim() || undefined

/** A tab stays mounted for good, but the entry that it holds ends when another tab comes to the front. */
export function HomeDramaEpisodeRoute() {
  const { key } = useRoute()
  const isOpen = useNavigationState(({ routes, index }) => routes[index]?.key === key)
  return <DramaRouteScreen fallbackPath="/(tabs)/home" routeMode="episode" isOpen={isOpen} />
}

export function StoryDramaEpisodeRoute() {
  const isFromHome = readStringParam(useLocalSearchParams().backTarget) === 'home'
  return <DramaRouteScreen fallbackPath={isFromHome ? '/(tabs)/home' : '/(tabs)/story'} routeMode="episode" />
}

export function LibraryDramaEpisodeRoute() {
  return <DramaRouteScreen fallbackPath="/(tabs)/library" routeMode="episode" />
}

/** A whole drama, from its start. */
export function DramaRoute() {
  return <DramaRouteScreen fallbackPath="/(tabs)/library" routeMode="legacy-drama" />
}

function DramaRouteScreen({ fallbackPath, routeMode, isOpen = true }: RouteProps & { isOpen?: boolean }) {
  const { i18n } = useTranslation()
  const params = useLocalSearchParams()
  const dramaId = readRequiredStringParam(params.dramaId)
  const episodeId = routeMode === 'episode' ? readRequiredStringParam(params.episodeId) : undefined
  const segmentId = routeMode === 'episode' ? undefined : readRequiredStringParam(params.segmentId)
  const locale = readStringParam(params.locale) || i18n.language
  const entrySource = readBooleanParam(params.hideExitButtonOnOnboarding)
    ? 'onboarding'
    : SOURCES[fallbackPath]
  const tracking = useMemo(
    () => createDramaTracking({ routeMode, entrySource, dramaId, episodeId, segmentId, locale }),
    [routeMode, entrySource, dramaId, episodeId, segmentId, locale],
  )
  const [memory] = useState(createEpisodeMemory)
  const entryNonce = readStringParam(params.entryNonce)
  const entry = [dramaId, episodeId, segmentId, entryNonce].join(':')
  const userId = useResolvedAuthUserId()
  // A newcomer has one first episode.
  const isOwnEntry = entryNonce !== undefined || (entrySource === 'onboarding' && userId)
  const opening = isOwnEntry ? `${userId}:${entry}` : null
  return (
    <View style={styles.screen} testID="screen-drama-episode">
      {isOpen && (
        <DramaEntry
          key={entry}
          fallbackPath={fallbackPath}
          tracking={tracking}
          memory={memory}
          opening={opening}
        />
      )}
    </View>
  )
}

function DramaEntry(props: EntryProps) {
  const isFocused = useIsFocused()
  const { load, retry } = useDramaRouteRuntimePayload(props.tracking, props.memory.viewed)
  const ways = useLeaveEpisode(props.fallbackPath, props.tracking, load.status === 'ready' ? load : null)
  const latest = useLatestRef(ways)
  useBackFromLoneScreen(
    useNavigation(),
    props.tracking.context.entrySource === 'onboarding' ? null : ways.leave,
  )
  useEffect(() => {
    if (load.status === 'coming_soon') latest.current.giveUp()
  }, [load.status, latest])

  if (load.status === 'ready') return <DramaEpisode {...props} played={load} ways={ways} />
  return (
    <>
      {props.tracking.context.entrySource === 'onboarding' && isFocused && <SystemBack onBack={ways.leave} />}
      {'message' in load ? (
        <DramaErrorView
          isLasting={load.status === 'unavailable'}
          onBack={ways.leave}
          onRetry={retry}
          testID="drama-route-error"
        />
      ) : (
        <DramaWaitingView onBack={ways.leave} />
      )}
    </>
  )
}

function DramaEpisode(props: EntryProps & { played: Played; ways: EpisodeWays }) {
  const { played, tracking, ways, fallbackPath } = props
  const isFocused = useIsFocused()
  const [place] = useState(() => readEpisodePlace(props.opening))
  const ending = useEpisodeEnding({ ...props, place, describeTaught: useMetWords(played) })
  const flashCards = useDramaFlashCardLauncher(played, tracking, ways)
  const isOnboardingEntry = tracking.context.entrySource === 'onboarding'
  const background = describePlayed(played, tracking.context.locale)
  // The summary shows it at once, also when the connection is gone by then.
  useEffect(() => void prefetchRemoteImage(background.avatarUrl), [background.avatarUrl])

  // Whoever is met here waits behind the sign-up.
  const { payload, episodeId } = played
  useEffect(() => {
    if (!isOnboardingEntry) return
    void OnboardingSessionService.updateSession({ metCharacter: findLead(payload, episodeId) })
  }, [isOnboardingEntry, payload, episodeId])

  const signUp = () => {
    const detail = { dramaId: played.payload.dramaId, tab: 'story', backTarget: 'story' } as const
    return askToSignUp({ type: 'auth_route', params: { screen: 'DramaEpisode', params: detail } }, background)
  }
  const renderCompletion = ({ encounters, visit }: DramaPlayerState) => {
    return (
      <DramaCompletionActions
        title={(!visit.episode && visit.segment?.title) || background.sceneTitle}
        imageUrl={background.avatarUrl}
        next={
          ending.nextEpisodeId
            ? describePlayed({ ...played, episodeId: ending.nextEpisodeId }, tracking.context.locale)
            : null
        }
        isOnboardingEntry={isOnboardingEntry}
        primaryAction={fallbackPath === '/(tabs)/home' ? 'go_home' : 'flash_cards'}
        onLeave={ways.leave}
        onStartFlashCards={() => void flashCards.launch(getReviewableLearningItemIds(encounters))}
        onSignUp={isOnboardingEntry ? ways.leave : () => ways.leaveBy(signUp)}
      />
    )
  }

  return (
    <>
      {isFocused && !ending.isReleased && <ClockColor color="light" />}
      <DramaPlayerScreen
        played={played}
        opening={props.opening}
        place={place}
        tracking={tracking}
        onComplete={ending.onComplete}
        onLeave={ways.leave}
        isAsking={ending.survey.visible}
        renderCompletion={ending.isReleased ? renderCompletion : null}
      />
      {flashCards.isBuilding && <DramaWaitingView isSheer onBack={ways.leave} />}
      <DramaCompletionSurveyModal {...ending.survey} />
    </>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: dramaColors.stage },
})
