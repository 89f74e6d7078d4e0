import { useEffect, useRef } from 'react'
import type { ViewInstance } from 'react-native'
import { followTo } from '@/platform/screenReader'

/**
 * The ref of a card or step that replaces the one before: keyboard and screen reader go on from there. A phone leaves out
 * a view that draws nothing, unless it has `collapsable={false}`.
 */
export function useFollowingFocus(step?: unknown) {
  const view = useRef<ViewInstance>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each step takes the focus anew
  useEffect(() => void followTo(view.current), [step])
  return view
}
