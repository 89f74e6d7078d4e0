import { useIsFocused } from 'expo-router'
import { useCallback, useState } from 'react'
import { i18n } from '@/core/i18n'
import { LoggerService } from '@/core/loggerService'
import type { CourseItem } from '@/core/records/course'
import type { ContentProgressStatus } from '@/core/records/progress'
import { selectLearnerId, useAppStore } from '@/core/useAppStore'
import { useGlobalLoader } from '@/core/useGlobalLoaderStore'
import { useLatestRef } from '@/core/useLatestRef'
import { useOneAtATime } from '@/core/useOneAtATime'
import { withTimeLimit } from '@/core/withTimeLimit'
import {
  type ResumeContext,
  resolveLatestSceneProgress,
  resolveTripleForResumeItem,
} from '@/courses/sceneResolution'
import type { SceneResumeModalState, SceneSection } from '@/courses/sceneSections'
import { useCourseTracking } from '@/courses/useCourseTracking'
import { useHere } from '@/navigation/useHere'
import { confirmDialog } from '@/platform/dialog'
import { network } from '@/platform/network'
import { getFailureAdvice } from '@/ui/failure'
import type { PressOrigin, PressResult } from '../model/decideItemPress'
import { preloadBootData } from '../services/preloadBootData'
import { reportPress } from '../services/progressFlowCheckpoints'
import { resolveItemPress } from '../services/resolveItemPress'
import {
  type CourseItemNavigationTarget,
  useCourseItemPreloadNavigation,
} from './useCourseItemPreloadNavigation'

const CATEGORY = 'useCourseItemNavigation'
const PRESS_LIMIT_MS = 12_000

type CourseItemNavigationOptions = PressOrigin & {
  navigation: CourseItemNavigationTarget
  /** For items that name no course themselves. */
  courseId?: string
  /** The screen under whose name presses are counted, if `tracksClicks`. */
  source?: string
  tracksClicks?: boolean
  /** What is opened takes the place of this screen. */
  replaceNavigation?: boolean
}

/** What belongs to one press, and to no other. */
export type CourseItemNavigationExtras = {
  section?: SceneSection
  /** The item's course and progress as the screen shows them. */
  context?: ResumeContext
  /** Shows the resume sheet; without it the scene opens where its row says. */
  onAsk?: (state: SceneResumeModalState) => void
  isUntracked?: boolean
}

async function resolvePress(
  item: CourseItem,
  origin: PressOrigin,
  userId: string,
  { section, context, onAsk }: CourseItemNavigationExtras,
): Promise<PressResult> {
  const isScene = Boolean(item.sceneId)
  const canAsk = Boolean(context && onAsk)
  const [progress, resolved] = await Promise.all([
    isScene ? resolveLatestSceneProgress({ item, progress: context?.progress, userId }) : null,
    isScene && context && (canAsk || section) ? resolveTripleForResumeItem({ ctx: context, item }) : null,
  ])
  const triple = canAsk ? (resolved?.triple ?? null) : undefined
  const press = { item, origin, section, progress, triple }
  const result = await resolveItemPress(press, userId)
  reportPress({ ...press, shown: context?.progress, override: resolved?.conversationRuntimeOverride }, result)
  return 'open' in result ? { open: await preloadBootData(result.open) } : result
}

const askToTryAgain = async () =>
  (await confirmDialog({
    title: i18n.t('course:roadmap.openFailed'),
    text: getFailureAdvice(),
    buttons: [
      { key: 'close', label: i18n.t('common:buttons.close'), style: 'cancel' },
      { key: 'retry', label: i18n.t('common:waiting.retry') },
    ],
  })) === 'retry'

/**
 * Turns presses on course items into lessons and simulations, one press at a time. Whoever goes elsewhere meanwhile has
 * given up on theirs.
 */
export function useCourseItemNavigation(options: CourseItemNavigationOptions) {
  const { trackRoadmapItemClick } = useCourseTracking()
  const { startPreloadingItemNavigation, ...preloading } = useCourseItemPreloadNavigation(
    options.navigation,
    options.replaceNavigation === true,
  )
  const latest = useLatestRef(options)
  const { stay } = useHere()
  const [resolving, setResolving] = useState<{ isWanted: () => boolean } | null>(null)
  useGlobalLoader(useIsFocused() && resolving?.isWanted() === true)

  const attempt = useCallback(
    async (
      item: CourseItem,
      extras: CourseItemNavigationExtras,
      isWanted: () => boolean,
    ): Promise<boolean> => {
      const { sourceTab, sourceScreen, talkingStyle, returnTo } = latest.current
      const own = { isWanted }
      setResolving(own)
      try {
        const userId = selectLearnerId(useAppStore.getState())
        if (!userId) throw new Error('No signed-in user is available')
        // The reads would take seconds to find that out.
        if (!network.isOnline()) return false
        const origin = { sourceTab, sourceScreen, talkingStyle, returnTo }
        const result = await withTimeLimit(resolvePress(item, origin, userId, extras), PRESS_LIMIT_MS)
        if (!isWanted()) return false
        if ('refuse' in result) {
          LoggerService.warn(CATEGORY, 'Course item has nothing to open', {
            id: item.id,
            reason: result.refuse,
          })
          return false
        }
        if ('ask' in result) extras.onAsk?.(result.ask)
        else startPreloadingItemNavigation(item.id, result.open)
        return true
      } catch (error) {
        LoggerService.error(CATEGORY, 'Failed to open course item', error)
        return false
      } finally {
        setResolving((now) => (now === own ? null : now))
      }
    },
    [latest, startPreloadingItemNavigation],
  )

  /** True when the item opens or asks where to go on; not so when the learner has given up on it. */
  const [handleItemPress] = useOneAtATime(
    async (pressed: CourseItem, status?: ContentProgressStatus, extras: CourseItemNavigationExtras = {}) => {
      const { courseId = '', source, tracksClicks, talkingStyle } = latest.current
      const item = pressed.courseId ? pressed : { ...pressed, courseId }
      let isCounted = !tracksClicks || !source || extras.isUntracked === true
      const onAsk =
        extras.onAsk &&
        ((sheet: SceneResumeModalState) => {
          // What the learner chooses in the sheet is the press that counts.
          isCounted = true
          extras.onAsk?.(sheet)
        })
      const count = () => {
        if (isCounted || !source) return
        isCounted = true
        const shown = status === 'completed' || status === 'in_progress' ? status : 'locked'
        trackRoadmapItemClick(item.itemType, item.itemId, item.courseId, shown, source, talkingStyle)
      }
      const isWanted = stay()
      for (;;) {
        const hasOpened = await attempt(item, { ...extras, onAsk }, isWanted)
        count()
        if (hasOpened) return true
        if (!isWanted() || !(await askToTryAgain())) return false
      }
    },
    stay,
  )

  return { handleItemPress, ...preloading }
}
