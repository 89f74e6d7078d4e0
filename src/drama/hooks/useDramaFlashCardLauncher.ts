import { useCurrentAnonymousUser } from '@/learner/useAuth'
import { buildLessonContentHref } from '@/navigation/routerHrefs'
import { useScreenRouter } from '@/navigation/useScreenRouter'
import {
  buildEpisodeFlashCards,
  buildFlashCardLessonParams,
  getDramaFlashCardProblemCount,
} from '../episodeFlashCards'
import type { DramaTracking } from '../services/dramaTracking'
import { askToSignUp } from '../services/episodeSignup'
import { useFlashCardWait } from './useFlashCardWait'
import { describePlayed, type EpisodeWays, type Played } from './useLeaveEpisode'

/** Turns what the learner has met in an episode into its flash cards. An anonymous learner signs up first. */
export function useDramaFlashCardLauncher(played: Played, tracking: DramaTracking, ways: EpisodeWays) {
  const router = useScreenRouter()
  const isAnonymous = useCurrentAnonymousUser()
  const { isBuilding, start } = useFlashCardWait()
  const background = describePlayed(played, tracking.context.locale)

  const open = (deck: Awaited<ReturnType<typeof buildEpisodeFlashCards>>, metCount: number) => {
    const { lesson, usesAllWords } = deck
    const counts = {
      episode_id: lesson.id,
      learning_item_count: metCount,
      problem_count: getDramaFlashCardProblemCount(lesson),
    }
    tracking.trackFlashCardStarted({
      ...counts,
      is_anonymous: isAnonymous,
      used_episode_default_fallback: metCount === 0,
      used_episode_word_fallback: usesAllWords,
    })
    const returnTo = played.episodeId ? 'StoryDramaDetail' : 'StoryHome'
    const params = buildFlashCardLessonParams(deck, returnTo, played.payload.dramaId)
    if (!isAnonymous) return ways.leaveBy(() => router.replace(buildLessonContentHref(params)))
    tracking.trackSignupGateOpened(counts)
    ways.leaveBy(() => askToSignUp({ type: 'lesson_content', params }, background))
  }

  const launch = (metItemIds: string[]) =>
    start(async () => {
      const deck = await buildEpisodeFlashCards({
        episodeId: played.episodeId ?? played.payload.dramaId,
        title: background.sceneTitle,
        thumbnailUrl: background.avatarUrl,
        metItemIds,
      })
      return () => open(deck, metItemIds.length)
    }, ways.giveUp)

  return { isBuilding, launch }
}
