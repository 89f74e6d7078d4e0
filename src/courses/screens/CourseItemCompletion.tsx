import { useIsFocused } from 'expo-router'
import { useEffect, useState } from 'react'
import { isVocaProgressLessonId } from '@/core/lessonSource'
import { useKoreanLevel } from '@/core/useKoreanLevel'
import { AlphabetProgressResultContent } from '@/hangul/AlphabetProgressResultContent'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { useStreak } from '@/learner/useStreak'
import type { LegacyNavigation, LegacyRoute } from '@/navigation/legacyNavigationAdapter'
import { coerceCourseItemCompletionParams } from '@/navigation/routeParamCoercion'
import { useLegacyRoute } from '@/navigation/useLegacyRoute'
import { ClockColor } from '@/ui/ClockColor'
import { canTalk } from '@/ui/difficultyOrder'
import { useCompletionSound, useLearnedTotals } from '../completionEffects'
import { CourseItemCompletionContent } from '../components/CourseItemCompletionContent'
import { LessonNotificationPromptModal } from '../components/LessonNotificationPromptModal'
import { useCompletionPicture, useCompletionWords } from '../hooks/useCompletionContent'
import { useCourseItemCompletionNotificationPrompt } from '../hooks/useCourseItemCompletionNotificationPrompt'
import type { CourseItemCompletionParams } from '../model/completionParams'
import { useCourseItemCompletionCloseHandler } from '../useCourseItemCompletionCloseHandler'
import { useCourseTracking } from '../useCourseTracking'

const EPISODE_TUTOR = {
  characterKeyOverride: 'rovizura',
  fallbackKoreanName: '한결',
  fallbackRomanName: 'Rovizura',
}

/** The end of a lesson or another piece of content, in the story and the library tab. */
export function CourseItemCompletion() {
  const { navigation, route } = useLegacyRoute('CourseItemCompletion', coerceCourseItemCompletionParams)
  return (
    <CourseItemCompletionScreen
      navigation={navigation}
      route={route as LegacyRoute<CourseItemCompletionParams>}
    />
  )
}

export function CourseItemCompletionScreen({
  navigation,
  route: { params },
}: {
  navigation: LegacyNavigation
  route: LegacyRoute<CourseItemCompletionParams>
}) {
  const isFocused = useIsFocused()
  const userId = useResolvedAuthUserId()
  const tracking = useCourseTracking()
  const { streakData } = useStreak(userId)
  const stats = useLearnedTotals(userId)
  const vocabulary = useCompletionWords(params)
  const thumbnailUrl = useCompletionPicture(params)
  const [isClosing, setClosing] = useState(false)
  const [isShowingLetters, setShowingLetters] = useState(false)
  const close = useCourseItemCompletionCloseHandler({ ...params, navigation, userId })
  const { prompt, ...answers } = useCourseItemCompletionNotificationPrompt({
    courseId: params.courseId,
    trackItemCompletionNotificationPrompt: tracking.trackItemCompletionNotificationPrompt,
  })

  useCompletionSound('CourseItemCompletionScreen')

  const { itemType, itemId, isCourseCompleted = false, courseId, courseTitle, talkingStyle } = params
  const { trackItemCompletionView } = tracking
  useEffect(() => {
    trackItemCompletionView(itemType, itemId, isCourseCompleted, courseId, courseTitle, talkingStyle)
  }, [trackItemCompletionView, itemType, itemId, isCourseCompleted, courseId, courseTitle, talkingStyle])

  const continueOn = () => {
    setClosing(true)
    void close()
  }
  const letters = params.alphabetProgressDeltas ?? []
  const hasLetters = !canTalk(useKoreanLevel()) && letters.some(({ increment }) => increment > 0)
  if (hasLetters && isShowingLetters)
    return <AlphabetProgressResultContent deltas={letters} onContinue={continueOn} />

  const isVoca = params.returnLibraryTab === 'voca' || isVocaProgressLessonId(itemId)
  return (
    <>
      {isFocused && !isVoca && <ClockColor color="light" />}
      <CourseItemCompletionContent
        variant={isVoca ? 'voca' : 'default'}
        thumbnailUrl={thumbnailUrl}
        stats={stats}
        activeDaysCount={streakData && Math.min(streakData.currentStreak, 7)}
        vocabulary={vocabulary}
        character={itemType === 'drama_flash_card' ? EPISODE_TUTOR : undefined}
        hasMistakes={params.hasMistakes === true}
        isClosing={isClosing}
        onContinue={hasLetters ? () => setShowingLetters(true) : continueOn}
      />
      {prompt && (
        <LessonNotificationPromptModal
          state={prompt}
          onClose={answers.handleDismissNotificationPrompt}
          onReceiveAlerts={answers.handleReceiveAlerts}
          onConfirmSettings={answers.handleConfirmSettings}
        />
      )}
    </>
  )
}
