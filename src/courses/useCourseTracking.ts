import { useMemo } from 'react'
import {
  ActivationEvents,
  CourseEvents,
  CourseItemLifecycleEvents,
  SimulationCompleteEvents,
} from '@/core/analyticsEvents'
import { type CaptureEvent, usePostHogCapture } from '@/core/usePostHogCapture'

type Text = string | null | undefined

type CourseItemAbandonment = {
  itemType: Text
  itemId: Text
  courseId: Text
  abandonReason: string
  durationSeconds: number
  progressPercentage: number
  talkingStyle?: Text
  screenName: string
}

const now = () => new Date().toISOString()

/** Optional properties are left out of an event, not sent empty. */
const optional = (name: string, value: Text) => (value ? { [name]: value } : {})

const buildTrackers = (capture: CaptureEvent) => {
  const overview = { $screen_name: 'CourseOverview' }
  const itemCompletion = { $screen_name: 'CourseItemCompletion' }
  const simulationComplete = { $screen_name: 'SimulationComplete' }

  return {
    trackScreenView: (has_started_any_item: boolean, total_courses: number) =>
      capture(CourseEvents.SCREEN_VIEW, {
        has_started_any_item,
        total_courses,
        ...overview,
        view_timestamp: now(),
      }),

    trackCategoryChange: (previous_category_id: Text, new_category_id: Text, category_name: Text) =>
      capture(CourseEvents.CATEGORY_CHANGE, {
        previous_category_id,
        new_category_id,
        category_name,
        ...overview,
        change_timestamp: now(),
      }),

    trackCourseItemClick: (
      item_type: string,
      item_id: string,
      course_id: string,
      course_title: Text,
      item_title: Text,
      talking_style?: Text,
    ) =>
      capture(CourseEvents.COURSE_ITEM_CLICK, {
        item_type,
        item_id,
        course_id,
        course_title,
        item_title,
        ...optional('talking_style', talking_style),
        ...overview,
        click_timestamp: now(),
      }),

    trackFilterChange: (previous_filter: Text, new_filter: Text, filtered_course_count: number) =>
      capture(CourseEvents.FILTER_CHANGE, {
        previous_filter,
        new_filter,
        filtered_course_count,
        ...overview,
        change_timestamp: now(),
      }),

    trackCourseExpand: (
      course_id: string,
      course_title: Text,
      course_display_order: number,
      item_count: number,
    ) =>
      capture(CourseEvents.COURSE_EXPAND, {
        course_id,
        course_title,
        course_display_order,
        item_count,
        ...overview,
        expand_timestamp: now(),
      }),

    trackCourseCollapse: (course_id: string, course_title: Text, course_display_order: number) =>
      capture(CourseEvents.COURSE_COLLAPSE, {
        course_id,
        course_title,
        course_display_order,
        ...overview,
        collapse_timestamp: now(),
      }),

    trackRoadmapView: (
      course_id: string,
      course_title: Text,
      completed_items_count: number,
      total_items: number,
      screenName: string,
      talking_style?: Text,
    ) =>
      capture(CourseEvents.ROADMAP_VIEW, {
        course_id,
        course_title,
        completed_items_count,
        total_items,
        ...optional('talking_style', talking_style),
        $screen_name: screenName,
        view_timestamp: now(),
      }),

    trackRoadmapItemClick: (
      item_type: string,
      item_id: string,
      course_id: string,
      item_status: 'completed' | 'in_progress' | 'locked',
      screenName: string,
      talking_style?: Text,
    ) =>
      capture(CourseEvents.ROADMAP_ITEM_CLICK, {
        item_type,
        item_id,
        course_id,
        item_status,
        ...optional('talking_style', talking_style),
        $screen_name: screenName,
        click_timestamp: now(),
      }),

    trackItemCompletionView: (
      item_type: Text,
      item_id: Text,
      is_course_completed: boolean,
      course_id?: Text,
      course_title?: Text,
      talking_style?: Text,
    ) =>
      capture(CourseEvents.ITEM_COMPLETION_VIEW, {
        item_type,
        item_id,
        course_id,
        course_title,
        is_course_completed,
        ...optional('talking_style', talking_style),
        ...itemCompletion,
        view_timestamp: now(),
      }),

    trackItemCompletionNext: (
      item_type: Text,
      item_id: Text,
      has_next_item: boolean,
      course_id?: Text,
      talking_style?: Text,
    ) =>
      capture(CourseEvents.ITEM_COMPLETION_NEXT, {
        item_type,
        item_id,
        course_id,
        has_next_item,
        ...optional('talking_style', talking_style),
        ...itemCompletion,
        click_timestamp: now(),
      }),

    trackItemCompletionNotificationPrompt: (
      action: 'shown' | 'accepted' | 'denied' | 'dismissed',
      course_id?: Text,
    ) =>
      capture(CourseEvents.ITEM_COMPLETION_NOTIFICATION_PROMPT, {
        course_id,
        action,
        ...itemCompletion,
        action_timestamp: now(),
      }),

    trackCourseItemStart: (
      item_type: Text,
      item_id: Text,
      screenName: string,
      course_id?: Text,
      course_title?: Text,
      item_title?: Text,
      talking_style?: Text,
    ) =>
      capture(CourseItemLifecycleEvents.SESSION_START, {
        item_type,
        item_id,
        course_id,
        course_title,
        item_title,
        ...optional('talking_style', talking_style),
        $screen_name: screenName,
        start_timestamp: now(),
      }),

    trackCourseItemAbandon: (abandonment: CourseItemAbandonment) =>
      capture(CourseItemLifecycleEvents.SESSION_ABANDON, {
        item_type: abandonment.itemType,
        item_id: abandonment.itemId,
        course_id: abandonment.courseId,
        abandon_reason: abandonment.abandonReason,
        duration_seconds: abandonment.durationSeconds,
        progress_percentage: abandonment.progressPercentage,
        ...optional('talking_style', abandonment.talkingStyle),
        $screen_name: abandonment.screenName,
        abandon_timestamp: now(),
      }),

    trackTalkingStyleChange: (
      category_id: Text,
      previous_style: Text,
      new_style: Text,
      context: 'roadmap' | 'level_roadmap',
      available_styles: string[],
      screenName: string,
    ) =>
      capture(CourseEvents.TALKING_STYLE_CHANGE, {
        category_id,
        previous_style,
        new_style,
        context,
        available_styles,
        $screen_name: screenName,
        change_timestamp: now(),
      }),

    trackPoliteSurveySubmit: (
      selected_reason: string,
      selected_reason_index: number,
      category_id: string,
      screenName: string,
    ) =>
      capture(CourseEvents.POLITE_SURVEY_SUBMIT, {
        selected_reason,
        selected_reason_index,
        category_id,
        $screen_name: screenName,
        submit_timestamp: now(),
      }),

    trackPoliteSurveySkip: (category_id: string, screenName: string) =>
      capture(CourseEvents.POLITE_SURVEY_SKIP, {
        category_id,
        $screen_name: screenName,
        skip_timestamp: now(),
      }),

    trackSimulationCompleteView: (item_type: Text, item_id: Text, course_id?: Text, talking_style?: Text) => {
      const item = {
        item_type,
        item_id,
        course_id,
        ...optional('talking_style', talking_style),
        ...simulationComplete,
      }
      capture(SimulationCompleteEvents.VIEWED, { ...item, view_timestamp: now() })
      capture(ActivationEvents.SUCCESS_MOMENT, {
        ...item,
        success_type: 'simulation_complete',
        success_timestamp: now(),
      })
    },

    trackSimulationCompleteSkip: (item_type: Text, item_id: Text, course_id?: Text, next_item_id?: Text) =>
      capture(SimulationCompleteEvents.SKIP_TAPPED, {
        item_type,
        item_id,
        course_id,
        ...optional('next_item_id', next_item_id),
        ...simulationComplete,
        skip_timestamp: now(),
      }),

    trackSimulationCompleteStartReview: (item_type: Text, item_id: Text, course_id?: Text) =>
      capture(SimulationCompleteEvents.START_REVIEW_TAPPED, {
        item_type,
        item_id,
        course_id,
        ...simulationComplete,
        tap_timestamp: now(),
      }),

    trackSimulationCompleteAutoNavigated: (item_type: Text, item_id: Text, course_id?: Text) =>
      capture(SimulationCompleteEvents.AUTO_NAVIGATED, {
        item_type,
        item_id,
        course_id,
        ...simulationComplete,
        navigate_timestamp: now(),
      }),
  }
}

/** Names and shapes the analytics events of the course flow. The trackers never change between renders. */
export const useCourseTracking = () => {
  const { capture } = usePostHogCapture()
  return useMemo(() => buildTrackers(capture), [capture])
}
