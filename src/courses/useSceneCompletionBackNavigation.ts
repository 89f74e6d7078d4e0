import { useEffect, useMemo } from 'react'
import { TALKING_STYLES, type TalkingStyle } from '@/core/records/course'
import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import { useBackFromLoneScreen } from '@/navigation/useBackFromLoneScreen'

/** The parameters of a scene's completion summary, of which only these three are read. */
type CompletionParams = { courseId?: unknown; talkingStyle?: unknown; sourceScreen?: unknown }
type RemovalEvent = { preventDefault?: unknown; data?: { action?: { type?: unknown } } }

export const normalizeTalkingStyle = (value: unknown): TalkingStyle | undefined =>
  TALKING_STYLES.find((style) => style === value)

function getSceneCompletionBackTarget(completion: CompletionParams | null | undefined) {
  const { courseId, sourceScreen } = completion ?? {}
  if (typeof courseId !== 'string') return null
  const talkingStyle = normalizeTalkingStyle(completion?.talkingStyle)
  return {
    screen: sourceScreen === 'CourseRoadmap' ? ('CourseRoadmap' as const) : ('CourseOverview' as const),
    params: { courseId, ...(talkingStyle && { talkingStyle }) },
  }
}

const isNativeBackRemoval = (event: RemovalEvent): event is RemovalEvent & { preventDefault: () => void } => {
  const type = event.data?.action?.type
  return typeof event.preventDefault === 'function' && (type === 'GO_BACK' || type === 'POP')
}

/** The system's back never leads into a scene that is over, but to the course it belongs to. */
export function useSceneCompletionBackNavigation({
  completionParams,
  navigation,
}: {
  completionParams: object | null | undefined
  navigation: Pick<LegacyNavigation, 'replace' | 'addListener' | 'getState' | 'isFocused'>
}): void {
  const target = useMemo(() => getSceneCompletionBackTarget(completionParams), [completionParams])
  useBackFromLoneScreen(navigation, target && (() => navigation.replace(target.screen, target.params)))
  useEffect(() => {
    if (!target) return
    return navigation.addListener('beforeRemove', (event) => {
      const removal = event as RemovalEvent
      if (!isNativeBackRemoval(removal)) return
      removal.preventDefault()
      navigation.replace(target.screen, target.params)
    })
  }, [target, navigation])
}
