import { AppLifecycleEvents, DramaEvents } from '@/core/analyticsEvents'
import { useCourseItemSessionStore } from '@/courses/useCourseItemSessionStore'
import {
  type DramaEpisodeLifecycleSnapshot,
  getActiveDramaEpisodeLifecycleSnapshot,
} from '@/drama/dramaEpisodeLifecycle'
import { trackPermissionStatus } from '@/notifications/trackPermissionStatus'
import { analytics } from '@/platform/analytics'
import { appState } from '@/platform/appState'
import type { AppStateName } from '@/platform/appState/types'
import { notifications } from '@/platform/notifications'

const secondsSince = (at: string | number, now: number) => Math.round((now - new Date(at).getTime()) / 1000)

function describeCourseItem() {
  const session = useCourseItemSessionStore.getState().activeSession
  return {
    session,
    properties: session
      ? {
          has_active_course_item: true,
          active_item_type: session.itemType,
          active_item_id: session.itemId,
          active_course_id: session.courseId,
          active_item_title: session.itemTitle,
          active_screen_name: session.screenName,
        }
      : { has_active_course_item: false },
  }
}

const describeEpisode = (
  snapshot: DramaEpisodeLifecycleSnapshot,
  state: AppStateName,
  timestamp: string,
) => ({
  $screen_name: snapshot.appScreenName,
  active_episode_id: snapshot.activeEpisodeId ?? null,
  app_state: state,
  background_timestamp: timestamp,
  drama_id: snapshot.dramaId ?? null,
  entry_source: snapshot.entrySource,
  episode_elapsed_ms: Math.max(0, Date.parse(timestamp) - snapshot.episodeStartedAtMs),
  episode_id: snapshot.episodeId,
  is_playback_manually_paused: snapshot.isPlaybackManuallyPaused,
  is_pronunciation_practice_visible: snapshot.isPronunciationPracticeVisible,
  locale: snapshot.locale ?? null,
  occurred_at_ms: snapshot.occurredAtMs,
  player_status: snapshot.playerStatus,
  route_mode: snapshot.routeMode,
  route_segment_id: snapshot.routeSegmentId ?? null,
  selected_choice_count: snapshot.selectedChoiceCount,
  segment_duration_ms: snapshot.segmentDurationMs,
  segment_index: snapshot.segmentIndex,
  segment_key: snapshot.segmentKey,
})

async function reportNotificationPermission() {
  try {
    trackPermissionStatus('app_foreground', await notifications.permission())
  } catch {
    // What can't be read is not reported.
  }
}

/** Returns the way to stop. */
export function trackAppLifecycle(): () => void {
  let last = appState.current()
  let leftAt: string | null = null

  const leave = (state: AppStateName) => {
    const timestamp = new Date().toISOString()
    leftAt = timestamp
    const { session, properties } = describeCourseItem()
    const episode = getActiveDramaEpisodeLifecycleSnapshot()
    analytics.capture(AppLifecycleEvents.BACKGROUNDED, {
      ...properties,
      has_active_drama_episode: episode !== null,
      ...(session && { session_duration_seconds: secondsSince(session.startedAt, Date.parse(timestamp)) }),
      timestamp,
    })
    if (episode)
      analytics.capture(DramaEvents.EPISODE_BACKGROUNDED, describeEpisode(episode, state, timestamp))
  }

  const comeBack = () => {
    const timestamp = new Date().toISOString()
    analytics.capture(AppLifecycleEvents.FOREGROUNDED, {
      ...describeCourseItem().properties,
      ...(leftAt && { background_duration_seconds: secondsSince(leftAt, Date.parse(timestamp)) }),
      timestamp,
    })
    leftAt = null
    void reportNotificationPermission()
  }

  return appState.on((state) => {
    const before = last
    last = state
    if (before === 'active' && state !== 'active') leave(state)
    if (before !== 'active' && state === 'active') comeBack()
  })
}
