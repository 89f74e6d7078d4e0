import { usePathname } from 'expo-router'
import { useMemo, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { namespaceOf } from '@/navigation/legacyNavigationAdapter'
import { coerceCourseRoadmapParams } from '@/navigation/routeParamCoercion'
import { useLegacyRoute } from '@/navigation/useLegacyRoute'
import { Button } from '@/ui/Button'
import { EmptyState } from '@/ui/EmptyState'
import { FadingLoaderModal } from '@/ui/FadingLoaderModal'
import { IconButton } from '@/ui/IconButton'
import { BackIcon, MessagesIcon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { spacing } from '@/ui/tokens'
import { WaitingPage } from '@/ui/WaitingPage'
import { Connector } from '../components/Connector'
import { RoadmapItem } from '../components/RoadmapItem'
import { useAutoStart } from '../hooks/useAutoStart'
import { useCourseItemNavigation } from '../hooks/useCourseItemNavigation'
import { useEpisodeSceneLessonResumeFlow } from '../hooks/useEpisodeSceneLessonResumeFlow'
import { useEpisodeScenePlaybackInfosMap } from '../hooks/useEpisodeScenePlaybackInfosMap'
import { useLoadedCourse } from '../hooks/useLoadedCourse'
import { useRoadmapViewTracking } from '../hooks/useRoadmapViewTracking'
import { useStudyCharacter } from '../hooks/useStudyCharacter'
import { useTalkingStyle } from '../hooks/useTalkingStyle'
import { getRoadmapStops } from '../model/coursePath'
import { leaveCourseScreen } from '../services/leaveCourseScreen'

const SCREEN = 'CourseRoadmap'

/** One course as a path of its scenes, in the story and in the library tab. */
export function CourseRoadmap() {
  const { t } = useTranslation('course')
  const insets = useSafeAreaInsets()
  const { navigation, route } = useLegacyRoute(SCREEN, coerceCourseRoadmapParams)
  const { courseId, returnTo, autoStartCourseItemId } = route.params
  const [tab] = useState(namespaceOf(usePathname()))
  const { course, status, retry } = useLoadedCourse(courseId)
  const talkingStyle = useTalkingStyle(course?.category?.id, route.params.talkingStyle)

  const { handleItemPress, isPreloadingAssets } = useCourseItemNavigation({
    navigation,
    source: SCREEN,
    sourceScreen: SCREEN,
    sourceTab: tab === 'library' ? 'library' : 'course',
    returnTo,
    talkingStyle,
    tracksClicks: true,
  })
  const { wrapHandleItemPress, lessonResumeModalElement } = useEpisodeSceneLessonResumeFlow({
    resolveResumeContext: () => course && { course, progress: course.progress },
    innerHandleItemPress: handleItemPress,
    character: useStudyCharacter('CourseRoadmapScreen'),
  })
  useEpisodeScenePlaybackInfosMap(useMemo(() => course && [course], [course]))
  useRoadmapViewTracking(course, SCREEN, talkingStyle)
  useAutoStart(
    course?.items.find(({ id }) => id === autoStartCourseItemId),
    wrapHandleItemPress,
  )

  const leave = () => leaveCourseScreen(navigation)
  return (
    <View style={[styles.screen, { paddingTop: insets.top }]} testID="screen-course-roadmap">
      <IconButton
        icon={BackIcon}
        label={t('common:buttons.back')}
        ground={semanticColors.surface}
        onPress={leave}
        style={styles.back}
        testID="btn-course-back"
      />
      {course ? (
        <ScrollView
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[styles.path, { paddingBottom: insets.bottom + spacing.xl }]}
        >
          {course.items.length > 0 && <Connector />}
          {getRoadmapStops(course).map((stop, index) => (
            <RoadmapItem
              key={stop.item.id}
              {...stop}
              index={index}
              course={course}
              onItemPress={wrapHandleItemPress}
            />
          ))}
        </ScrollView>
      ) : status === 'missing' ? (
        <EmptyState icon={MessagesIcon} title={t('roadmap.courseNotFound')} testID="course-not-found">
          <Button title={t('common:buttons.back')} kind="secondary" onPress={leave} />
        </EmptyState>
      ) : (
        <WaitingPage hasFailed={status === 'failed'} onRetry={retry} testID="course-waiting" />
      )}
      <FadingLoaderModal visible={isPreloadingAssets} />
      {lessonResumeModalElement}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: semanticColors.white },
  back: { marginLeft: spacing.lg, marginVertical: spacing.sm },
  path: { paddingHorizontal: spacing.screen },
})
