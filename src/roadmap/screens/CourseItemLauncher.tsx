import { useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { LoggerService } from '@/core/loggerService'
import { useLatestRef } from '@/core/useLatestRef'
import { normalizeTalkingStyle } from '@/courses/useSceneCompletionBackNavigation'
import type { DeferredProgressUpdate } from '@/learner/onboardingTypes'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { coerceCourseItemLauncherParams } from '@/navigation/routeParamCoercion'
import { useLegacyRoute } from '@/navigation/useLegacyRoute'
import { confirmDialog } from '@/platform/dialog'
import { FadingLoaderModal } from '@/ui/FadingLoaderModal'
import { WaitingPage } from '@/ui/WaitingPage'
import { useAutoStart } from '../hooks/useAutoStart'
import { useCourseItemNavigation } from '../hooks/useCourseItemNavigation'
import { useLoadedCourse } from '../hooks/useLoadedCourse'
import { applyDeferredProgressUpdate } from '../services/applyDeferredProgressUpdate'
import { leaveCourseScreen } from '../services/leaveCourseScreen'

/** The completion belongs to the learner who arrives here with it, and to nobody who signs in later. */
function useDeferredProgressUpdate(update: DeferredProgressUpdate | undefined) {
  const userId = useResolvedAuthUserId()
  const isApplied = useRef(false)
  useEffect(() => {
    if (!update || !userId || isApplied.current) return
    isApplied.current = true
    void applyDeferredProgressUpdate(userId, update)
  }, [update, userId])
}

/** Starts one course item and gives way to it; where nothing opens, to the course's roadmap. */
export function CourseItemLauncher() {
  const { t } = useTranslation('course')
  const { navigation, route } = useLegacyRoute('CourseItemLauncher', coerceCourseItemLauncherParams)
  const { courseId, courseItemId, deferredProgressUpdate } = route.params as typeof route.params & {
    deferredProgressUpdate?: DeferredProgressUpdate
  }
  useDeferredProgressUpdate(deferredProgressUpdate)

  const { course, status, retry } = useLoadedCourse(courseId)
  const { handleItemPress, isPreloadingAssets } = useCourseItemNavigation({
    navigation,
    sourceScreen: 'CourseOverview',
    sourceTab: 'course',
    talkingStyle: normalizeTalkingStyle(course?.talkingStyle),
    replaceNavigation: true,
  })
  const showRoadmap = () => navigation.replace('CourseRoadmap', { courseId })

  const item = course?.items.find(({ id }) => id === courseItemId)
  useAutoStart(item, async (target) => {
    const context = course && { course, progress: course.progress }
    if (!(await handleItemPress(target, undefined, { context })) && navigation.isFocused()) showRoadmap()
  })

  const isLost = status === 'missing' || (status === 'ready' && !item)
  const giveUp = useLatestRef(() => {
    const message = `${course ? 'Target item' : 'Course'} not found, falling back to level roadmap`
    LoggerService.warn('CourseItemLauncherScreen', message, { courseId, courseItemId })
    showRoadmap()
    // The roadmap of a course that is gone says so itself.
    if (course) void confirmDialog({ title: t('roadmap.openFailed') })
  })
  useEffect(() => {
    if (isLost) giveUp.current()
  }, [isLost, giveUp])

  return (
    <View style={styles.screen} testID="screen-course-item-launcher">
      <WaitingPage
        hasFailed={status === 'failed'}
        onRetry={retry}
        onBack={() => leaveCourseScreen(navigation)}
      />
      <FadingLoaderModal visible={isPreloadingAssets} />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1 } })
