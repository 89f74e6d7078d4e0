import { useCallback, useState } from 'react'
import { getHomeLearningPathUnitOrderForScrollOffset } from '../model/pathLayout'
import { buildHomeLearningPathCurrentUnitSummary } from '../model/pathProgress'
import type { HomeLearningPathUnit } from '../types'
import type { HomeLearningPath } from './useHomeLearningPath'

/** The unit that the learner looks at; before they scroll, the one in which they stand, or the first of a finished path. */
export function useCurrentUnit({
  learningPathContent: { nodes, units },
  activeNode,
  completedCount,
  layout,
}: HomeLearningPath) {
  const [scrolled, setScrolled] = useState<{ units: HomeLearningPathUnit[]; unitOrder: number | null }>()
  const place = { activeNode, completedLessonCount: completedCount, nodes, units }
  const { unitOrder: fallbackUnitOrder } = buildHomeLearningPathCurrentUnitSummary(place)
  const unscrolled = activeNode ? null : units[0]?.unitOrder
  const { unitOrder: currentUnitOrder } = buildHomeLearningPathCurrentUnitSummary({
    ...place,
    unitOrder: scrolled?.units === units ? scrolled.unitOrder : unscrolled,
  })
  const trackScroll = useCallback(
    (scrollOffsetY: number) => {
      const { titleMarkers } = layout
      const unitOrder = getHomeLearningPathUnitOrderForScrollOffset({
        fallbackUnitOrder,
        scrollOffsetY,
        titleMarkers,
      })
      setScrolled((held) =>
        held?.units === units && held.unitOrder === unitOrder ? held : { units, unitOrder },
      )
    },
    [layout, units, fallbackUnitOrder],
  )
  return { currentUnitOrder, trackScroll }
}
