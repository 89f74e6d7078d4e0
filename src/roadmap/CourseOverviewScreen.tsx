import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { withKoreanName } from '@/characters/withKoreanName'
import { Button } from '@/ui/Button'
import { EmptyState } from '@/ui/EmptyState'
import { FadingLoaderModal } from '@/ui/FadingLoaderModal'
import { MessagesIcon } from '@/ui/icons'
import { LockedToast } from '@/ui/LockedToast'
import { semanticColors } from '@/ui/semanticColors'
import { spacing } from '@/ui/tokens'
import { useLockedToast } from '@/ui/useLockedToast'
import { WaitingPage } from '@/ui/WaitingPage'
import { CourseOverviewLayoutHeader } from './components/CourseOverviewLayoutHeader'
import { CourseOverviewLayoutRoadmap, RoadmapPlaceholder } from './components/CourseOverviewLayoutRoadmap'
import { FirstLessonWelcomeModal } from './components/FirstLessonWelcomeModal'
import {
  type CourseOverviewProps,
  type CourseOverviewVariant,
  useCourseOverviewScreenModel,
} from './hooks/useCourseOverviewScreenModel'

/** The episodes of one category as a path, under the tabs of the categories. */
function CourseOverviewLayout(props: CourseOverviewProps & { variant: CourseOverviewVariant }) {
  const { navigation, route, variant, bottomInset = 0 } = props
  const { t } = useTranslation('common')
  const model = useCourseOverviewScreenModel(props)
  const { showLockedToast, ...toast } = useLockedToast()
  const { status, path, character } = model
  const isTab = route.params.hideBackButton === true

  return (
    <View style={styles.screen} testID="screen-course-roadmap">
      <CourseOverviewLayoutHeader
        {...model}
        navigation={navigation}
        variant={variant}
        hideBackButton={isTab}
      />
      {status === 'ready' && (
        <CourseOverviewLayoutRoadmap
          // Another path begins at its own top.
          key={path.chapters[0]?.course.id}
          {...model}
          bottomInset={bottomInset}
          showLockedToast={showLockedToast}
        />
      )}
      {status === 'loading' && <RoadmapPlaceholder />}
      {(status === 'failed' || status === 'empty') && (
        <View style={[styles.screen, { paddingBottom: bottomInset }]}>
          {status === 'failed' ? (
            <WaitingPage hasFailed onRetry={model.retry} testID="course-waiting" />
          ) : (
            <EmptyState
              icon={MessagesIcon}
              title={t(isTab ? 'library.freestyle.empty' : 'course:roadmap.courseNotFound')}
              testID="course-overview-empty"
            >
              <Button
                title={t('course:courseOverview.learnWords')}
                onPress={() => navigation.navigate('LibraryMain', { initialTab: 'voca' })}
              />
            </EmptyState>
          )}
        </View>
      )}
      {toast.lockedToastMessage !== '' && (
        <LockedToast {...toast} t={t} topOffset={isTab ? spacing.sm : undefined} />
      )}
      <FadingLoaderModal visible={model.isPreloadingAssets} />
      <FirstLessonWelcomeModal
        visible={model.showFirstLessonWelcomeModal}
        characterKey={character.key}
        characterName={withKoreanName(character.romanName)}
        onClose={model.hideWelcome}
        onMeetCharacter={model.handleStartFirstLesson}
      />
      {model.lessonResumeModalElement}
    </View>
  )
}

/** The overview under the learner's level, streak and character. */
export const CourseHomeScreen = (props: CourseOverviewProps) => (
  <CourseOverviewLayout {...props} variant="course-home" />
)

export const LibraryCourseDetailScreen = (props: CourseOverviewProps) => (
  <CourseOverviewLayout {...props} variant="library-detail" />
)

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: semanticColors.white } })
