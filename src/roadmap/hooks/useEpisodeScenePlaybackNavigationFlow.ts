import { useIsFocused } from 'expo-router'
import { useEffect, useRef, useState, useSyncExternalStore } from 'react'
import { LoggerService } from '@/core/loggerService'
import type { CourseItem } from '@/core/records/course'
import {
  buildSimulationCompleteContinuation,
  buildSimulationCompleteSkipContinuation,
} from '@/courses/sceneContinuations'
import { resolveEpisodeSceneTrackingItemId } from '@/courses/sceneConversation'
import { useCourseTracking } from '@/courses/useCourseTracking'
import { OnboardingSessionService } from '@/learner/onboardingSessionService'
import type { OnboardingContinuation } from '@/learner/onboardingTypes'
import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import type { SimulationCompleteParams } from '@/navigation/routeParamCoercion'
import { openSignupGate } from '@/navigation/routerHrefs'
import { appState } from '@/platform/appState'
import { getReviewParams, getSkipContinuation } from '../model/summaryExits'
import { useCountdown } from './useCountdown'

const SIMULATION_COMPLETE_COUNTDOWN_MS = 10_000

type LessonNavigationTrigger = 'manual' | 'auto'

type Input = {
  navigation: Pick<LegacyNavigation, 'replace'>
  /** With the cards and what has been fetched for them. */
  params: SimulationCompleteParams
  avatarUrl: string | null
  categoryId: string | undefined
  isAnonymousUser: boolean
  lessonAssetsReady: boolean
  nextSimulationCard: CourseItem | null
  /** False when the learner has given up on the item. */
  handleCourseItemPress: (item: CourseItem) => Promise<boolean>
}

const isAppInFront = () => appState.current() === 'active'

async function openSignupGateWithContinuation({ params, avatarUrl }: Input, next: OnboardingContinuation) {
  const summary = buildSimulationCompleteContinuation(params)
  await OnboardingSessionService.updateSession({
    phase: 'awaiting_signup',
    pendingContinuation: next,
    backgroundContinuation:
      next.type === 'course_item' ? buildSimulationCompleteSkipContinuation(summary) : summary,
  }).catch((error: unknown) =>
    LoggerService.error('SimulationCompleteScreen', 'Failed to store the way on', error),
  )
  openSignupGate({
    background: { avatarUrl, sceneTitle: params.sceneTitle, characterName: params.characterName },
  })
}

/** The ways on from a scene's summary: its cards, by a press or when the time is up, or the next item. */
export function useEpisodeScenePlaybackNavigationFlow(input: Input) {
  const { navigation, params, isAnonymousUser, lessonAssetsReady, nextSimulationCard } = input
  const tracking = useCourseTracking()
  const item = ['simulation_card', resolveEpisodeSceneTrackingItemId(params), params.courseId] as const
  const isFocused = useIsFocused()
  const isAppActive = useSyncExternalStore(appState.on, isAppInFront)
  const [isCounting, setCounting] = useState(true)
  const [pendingTrigger, setPendingTrigger] = useState<LessonNavigationTrigger | null>(null)
  const isLeaving = useRef(false)
  const hasCards = Boolean(params.preloadedLessonData)

  /** One way at a time. `go` says whether the screen is left for good; either way the countdown is over. */
  const take = async (go: () => boolean | Promise<boolean>) => {
    if (isLeaving.current) return
    isLeaving.current = true
    setCounting(false)
    isLeaving.current = await go()
  }
  const toGate = (next: OnboardingContinuation) =>
    openSignupGateWithContinuation(input, next).then(() => false)

  const beginReview = (trigger: LessonNavigationTrigger) =>
    take(() => {
      if (trigger === 'manual') tracking.trackSimulationCompleteStartReview(...item)
      if (isAnonymousUser) return toGate({ type: 'lesson_content', params: getReviewParams(params) })
      setPendingTrigger(trigger)
      return true
    })

  const handleSkip = () =>
    take(() => {
      if (!nextSimulationCard) return false
      if (isAnonymousUser) return toGate(getSkipContinuation(params, nextSimulationCard, input.categoryId))
      tracking.trackSimulationCompleteSkip(...item, nextSimulationCard.itemId)
      return input.handleCourseItemPress(nextSimulationCard)
    })

  useEffect(() => {
    if (!pendingTrigger || !lessonAssetsReady) return
    setPendingTrigger(null)
    if (pendingTrigger === 'auto') tracking.trackSimulationCompleteAutoNavigated(...item)
    navigation.replace('LessonContent', getReviewParams(params))
  })

  const isRunning = isCounting && hasCards && lessonAssetsReady && isFocused && isAppActive
  const progress = useCountdown(SIMULATION_COMPLETE_COUNTDOWN_MS, isRunning, () => beginReview('auto'))

  return {
    progress,
    handleSkip,
    handleStartReview: () => beginReview('manual'),
    pendingLessonNavigationTrigger: pendingTrigger,
  }
}
