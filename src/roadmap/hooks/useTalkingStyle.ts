import { useLayoutEffect, useRef } from 'react'
import { MMKVStorageService } from '@/core/mmkvStorageService'
import type { TalkingStyle } from '@/core/records/course'
import { normalizeTalkingStyle } from '@/courses/useSceneCompletionBackNavigation'

const keyOf = (categoryId: string) => `dede-vu-talking-style-${categoryId}`

/**
 * The style in which a category's episodes are shown: a link's, else the one remembered for the category, else the
 * one shown before. A link's style is remembered, and so is the first that is offered when the wanted one isn't.
 */
export function useTalkingStyle(
  categoryId: string | undefined,
  routeStyle: TalkingStyle | undefined,
  offered: readonly TalkingStyle[] = [],
): TalkingStyle {
  const shownBefore = useRef<TalkingStyle>('polite')
  const stored = categoryId
    ? normalizeTalkingStyle(MMKVStorageService.getMMKVStorage().getString(keyOf(categoryId)))
    : undefined
  const wanted = stored ?? shownBefore.current
  const imposed = routeStyle ?? (offered.includes(wanted) ? undefined : offered[0])
  const style = imposed ?? wanted

  useLayoutEffect(() => {
    shownBefore.current = style
  }, [style])
  useLayoutEffect(() => {
    if (categoryId && imposed) void MMKVStorageService.setItem(keyOf(categoryId), imposed)
  }, [categoryId, imposed])
  return style
}
