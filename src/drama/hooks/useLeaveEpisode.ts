import { useNavigation } from 'expo-router'
import { useHere } from '@/navigation/useHere'
import { useScreenRouter } from '@/navigation/useScreenRouter'
import { resolveDramaRuntimeEpisodeThumbnailUrl } from '@/vocabulary/dramaFlashCardThumbnail'
import { findEpisode } from '../model/episodeGraph'
import { resolveDramaTitle } from '../model/lineTexts'
import type { DramaTracking } from '../services/dramaTracking'
import { askToSignUp } from '../services/episodeSignup'
import type { DramaFallbackPath, DramaRuntimePayload } from '../types'

export type Played = { payload: DramaRuntimePayload; episodeId: string | null }

/** Title and picture of what is played. */
export const describePlayed = ({ payload, episodeId }: Played, locale: string) => ({
  sceneTitle: resolveDramaTitle(payload, findEpisode(payload, episodeId), locale),
  avatarUrl: resolveDramaRuntimeEpisodeThumbnailUrl(payload, episodeId ?? ''),
  characterName: payload.title,
})

/** The ways out of an episode. The first one that is taken counts, until the learner is back. */
export function useLeaveEpisode(
  fallbackPath: DramaFallbackPath,
  tracking: DramaTracking,
  played: Played | null,
) {
  const router = useScreenRouter()
  const navigation = useNavigation()
  const here = useHere()
  const leaveBy = (way: () => unknown) => {
    if (!here.hasLeft()) here.leaveBy(way)
  }

  const { entrySource, locale, episodeId, dramaId } = tracking.context
  const goBack = () => {
    const hasScreenBelow = fallbackPath !== '/(tabs)/home' && (navigation.getState()?.index ?? 0) > 0
    if (hasScreenBelow) router.back()
    else router.replace(fallbackPath)
  }
  const goToFallback = () =>
    fallbackPath === '/(tabs)/home' ? router.replace(fallbackPath) : router.dismissTo(fallbackPath)
  const goToGate = () => {
    const episode_id = played?.episodeId ?? episodeId ?? dramaId
    tracking.trackSignupGateOpened({ episode_id, open_source: 'onboarding_episode_exit' })
    return askToSignUp(null, played ? describePlayed(played, locale) : undefined)
  }

  return {
    /** Back to where the learner came from; a newcomer goes on to sign up. */
    leave: () => leaveBy(entrySource === 'onboarding' ? goToGate : goBack),
    /** For an episode that can't give what was asked of it: to the tab's first screen. */
    giveUp: () => leaveBy(entrySource === 'onboarding' ? goToGate : goToFallback),
    leaveBy,
    hasLeft: here.hasLeft,
  }
}

export type EpisodeWays = ReturnType<typeof useLeaveEpisode>
