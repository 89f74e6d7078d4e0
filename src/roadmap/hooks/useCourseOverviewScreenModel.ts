import { useFocusEffect } from 'expo-router'
import { useCallback, useMemo } from 'react'
import { CourseEvents } from '@/core/analyticsEvents'
import { getTranslated } from '@/core/contentTranslation'
import { useLatestRef } from '@/core/useLatestRef'
import { captureEvent } from '@/core/usePostHogCapture'
import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import type { CourseOverviewParams } from '@/navigation/routeParamCoercion'
import { buildCoursePath, getAvailableStyles } from '../model/coursePath'
import { useAutoStart } from './useAutoStart'
import { useCourseItemNavigation } from './useCourseItemNavigation'
import { useCourseOverviewCategorySelection } from './useCourseOverviewCategorySelection'
import { useCourseOverviewFirstLessonWelcome } from './useCourseOverviewFirstLessonWelcome'
import { useEpisodeSceneLessonResumeFlow } from './useEpisodeSceneLessonResumeFlow'
import { useEpisodeScenePlaybackInfosMap } from './useEpisodeScenePlaybackInfosMap'
import { useRoadmapViewTracking } from './useRoadmapViewTracking'
import { useStudyCharacter } from './useStudyCharacter'
import { useTalkingStyle } from './useTalkingStyle'

const SCREEN = 'CourseOverview'

export interface CourseOverviewProps {
  navigation: LegacyNavigation
  route: { params: Partial<CourseOverviewParams> & { hideBackButton?: boolean } }
  /** Points that a floating bar covers at the end of the screen. */
  bottomInset?: number
}

export type CourseOverviewVariant = 'course-home' | 'library-detail'
export type CourseOverviewModel = ReturnType<typeof useCourseOverviewScreenModel>

/** Everything that the overview shows and does. */
export function useCourseOverviewScreenModel({
  navigation,
  route: { params },
  variant,
}: CourseOverviewProps & { variant: CourseOverviewVariant }) {
  const character = useStudyCharacter('useCourseOverviewDerivedState')
  const selection = useCourseOverviewCategorySelection(character, params.categoryId)
  const { categories, selectedCategoryId, courses } = selection
  const { data: allCourses } = courses

  const offered = getAvailableStyles(allCourses, selectedCategoryId)
  const style = useTalkingStyle(selectedCategoryId, params.talkingStyle, offered)
  const path = useMemo(
    () => buildCoursePath(allCourses, selectedCategoryId, style),
    [allCourses, selectedCategoryId, style],
  )
  // Courses without their progress would show a learner the first scene as the next one.
  const isReady = !selection.isChoosing && courses.hasProgress && path.chapters.length > 0
  const isWaiting = selection.isChoosing || courses.isLoading
  const currentCourse = isReady ? path.currentCourse : undefined
  const currentItem = currentCourse?.items.find(({ id }) => id === path.globalCurrentItem?.itemId)

  const { handleItemPress, isPreloadingAssets } = useCourseItemNavigation({
    navigation,
    source: SCREEN,
    sourceScreen: SCREEN,
    sourceTab: variant === 'library-detail' ? 'library' : 'course',
    returnTo: params.returnTo,
    talkingStyle: style,
    tracksClicks: true,
  })
  const { wrapHandleItemPress, lessonResumeModalElement } = useEpisodeSceneLessonResumeFlow({
    resolveResumeContext: (item) => {
      const course = allCourses.find(({ id }) => id === item.courseId)
      return course && { course, progress: course.progress }
    },
    innerHandleItemPress: handleItemPress,
    character,
  })

  useEpisodeScenePlaybackInfosMap(allCourses)
  useRoadmapViewTracking(currentCourse, SCREEN, style)
  const linked = isReady ? allCourses.find(({ id }) => id === params.autoStartCourseId) : undefined
  useAutoStart(
    linked?.items.find(({ id }) => id === params.autoStartCourseItemId),
    wrapHandleItemPress,
  )
  const latest = useLatestRef(courses)
  useFocusEffect(useCallback(() => latest.current.refetchProgress(), [latest]))
  const welcome = useCourseOverviewFirstLessonWelcome(currentCourse, currentItem, !isReady)

  const captureWish = (event: string, more?: { survey_text: string }) => {
    const category = categories.find(({ id }) => id === selectedCategoryId)
    const last = path.chapters
      .at(-1)
      ?.course.items.filter(({ isRequired }) => isRequired)
      .at(-1)
    captureEvent(event, {
      ...more,
      category_id: selectedCategoryId ?? '',
      category_name: getTranslated(category?.name, category?.name_i18n),
      character_name: character.name,
      last_simulation_title: getTranslated(last?.title, last?.title_i18n),
      $screen_name: SCREEN,
    })
  }

  return {
    status: isReady ? 'ready' : courses.hasFailed ? 'failed' : isWaiting ? 'loading' : 'empty',
    retry: selection.retry,
    character,
    categories,
    selectedCategoryId,
    handleCategoryChange: selection.handleCategoryChange,
    path,
    handleItemPress: wrapHandleItemPress,
    isPreloadingAssets,
    lessonResumeModalElement,
    ...welcome,
    handleStartFirstLesson: () => {
      if (!currentItem) return
      welcome.hideWelcome()
      void handleItemPress(currentItem, undefined, { isUntracked: true })
    },
    handleBellRing: () => captureWish(CourseEvents.RING_BELL),
    handleBellSurveySubmit: (survey_text: string) =>
      captureWish(CourseEvents.RING_BELL_SURVEY_SUBMIT, { survey_text }),
  } as const
}
