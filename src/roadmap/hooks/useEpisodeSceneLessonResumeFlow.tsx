import { useIsFocused } from 'expo-router'
import { useCallback, useState } from 'react'
import { CourseEvents } from '@/core/analyticsEvents'
import { getTranslated } from '@/core/contentTranslation'
import type { CourseItem } from '@/core/records/course'
import type { ContentProgressStatus } from '@/core/records/progress'
import { useLatestRef } from '@/core/useLatestRef'
import { captureEvent } from '@/core/usePostHogCapture'
import { LessonResumeModal } from '@/courses/LessonResumeModal'
import type { ResumeContext } from '@/courses/sceneResolution'
import type { SceneResumeModalState, SceneSection } from '@/courses/sceneSections'
import { checkpoint } from '../services/progressFlowCheckpoints'
import type { useCourseItemNavigation } from './useCourseItemNavigation'
import type { StudyCharacter } from './useStudyCharacter'

type Options = {
  resolveResumeContext: (item: CourseItem) => ResumeContext | undefined
  innerHandleItemPress: ReturnType<typeof useCourseItemNavigation>['handleItemPress']
  character: StudyCharacter
}

type ActiveSceneResume = { item: CourseItem; context: ResumeContext; state: SceneResumeModalState }

/** Lets the learner choose a section of a scene whose first one is done. Any other press goes straight on. */
export function useEpisodeSceneLessonResumeFlow(options: Options) {
  const [active, setActive] = useState<ActiveSceneResume | null>(null)
  const latest = useLatestRef({ ...options, isFocused: useIsFocused() })

  const wrapHandleItemPress = useCallback(
    async (item: CourseItem, status?: ContentProgressStatus) => {
      const { resolveResumeContext, innerHandleItemPress, isFocused } = latest.current
      // The second tap of a double tap finds the screen on its way out.
      if (!isFocused) return false
      const context = resolveResumeContext(item)
      if (!context) {
        checkpoint('resume_context_missing', { item_id: item.id, item_course_id: item.courseId })
        return innerHandleItemPress(item, status)
      }
      const onAsk = (state: SceneResumeModalState) => {
        if (!latest.current.isFocused) return
        captureEvent(CourseEvents.LESSON_RESUME_MODAL_VIEW, {
          course_id: item.courseId,
          source_item_id: item.id,
        })
        setActive({ item, context, state })
      }
      return innerHandleItemPress(item, status, { context, onAsk })
    },
    [latest],
  )

  const onSelectSection = (section: SceneSection) => {
    if (!active) return
    const { item, context, state } = active
    setActive(null)
    captureEvent(CourseEvents.LESSON_RESUME_SECTION_SELECT, { course_id: item.courseId, section })
    checkpoint('resume_section_select', { course_id: item.courseId, section })
    const isDone = state.allSectionsComplete || section !== state.activeSection
    void options.innerHandleItemPress(item, isDone ? 'completed' : 'in_progress', { section, context })
  }

  const lessonResumeModalElement = active && (
    <LessonResumeModal
      isVisible
      {...active.state}
      characterImage={options.character.image}
      characterName={options.character.name}
      lessonTitle={getTranslated(active.context.course.title, active.context.course.title_i18n)}
      onClose={() => setActive(null)}
      onSelectSection={onSelectSection}
    />
  )
  return { wrapHandleItemPress, lessonResumeModalElement }
}
