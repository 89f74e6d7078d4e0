import { useEffect, useState } from 'react'
import { useInterruption } from '@/core/interruptions'
import { MMKVStorageService } from '@/core/mmkvStorageService'
import {
  type DramaPlayerState,
  getAiCaptionAwaitingContinue,
  getOverlayCaption,
  isPracticeVisible,
  isStoryRunning,
} from '../model/playerState'
import { isAiCaption } from '../model/segmentTimeline'
import { useCover } from './useCover'
import type { EpisodeRun } from './useEpisodeRun'

/** Something that is said once on a device, when nothing else is. `markOnShow`: also for a learner who leaves without answering it. */
function useOnce(key: string, mark: string, isDue: boolean, markOnShow: boolean) {
  const [isOver, setOver] = useState(() => MMKVStorageService.getMMKVStorage().getString(key) === mark)
  const isShown = useInterruption(isDue && !isOver)
  useEffect(() => {
    if (isShown && markOnShow) void MMKVStorageService.setItem(key, mark)
  }, [isShown, markOnShow, key, mark])
  const dismiss = () => {
    if (!isOver) void MMKVStorageService.setItem(key, mark)
    setOver(true)
  }
  return { isShown, dismiss }
}

/** A newcomer has opened the story to hear Korean, so that comes before any hint about it. */
const hasHeardLine = ({ visit, timeMs }: DramaPlayerState) =>
  !!visit.segment?.captions.some((one) => isAiCaption(one) && (one.words.at(-1) ?? one).endMs <= timeMs)

/** The help of a first episode: two hints, and for a newcomer the word on choices. */
export function useFirstSteps(run: EpisodeRun, isOnboardingEntry: boolean) {
  const { state } = run
  const isFirstEpisode = !!state.visit.episode && state.visit.episode === state.payload.episodes[0]
  const caption = getOverlayCaption(state)
  const isCharacterSpeaking =
    isStoryRunning(state) && !!caption && isAiCaption(caption) && !getAiCaptionAwaitingContinue(state)
  const isFirstChoice = state.status === 'showing_choices' && state.selectedChoices.length === 0

  const isPractising = isFirstEpisode && isPracticeVisible(state)
  const slowCoach = useOnce('drama-first-episode-coach-slow-seen-v1', 'true', isPractising, true)
  const isListening = isFirstEpisode && isCharacterSpeaking && hasHeardLine(state)
  const studyCoach = useOnce('drama-first-episode-coach-study-seen-v1', 'true', isListening, true)
  const choiceIntro = useOnce(
    'drama-story-choice-intro-shown-v1',
    '1',
    isOnboardingEntry && isFirstChoice,
    false,
  )
  useCover(run, 'coach', studyCoach.isShown)
  return { slowCoach, studyCoach, choiceIntro }
}

export type FirstSteps = ReturnType<typeof useFirstSteps>
