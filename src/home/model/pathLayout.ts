import type { HomeLearningPathDisplayNode, HomeLearningPathNodeTone, HomeLearningPathUnit } from '../types'

/** The path is drawn at least this long; a short one ends in locked repeats. */
export const MIN_PATH_NODE_COUNT = 30
export const PATH_TOP_PADDING = -28
export const UNIT_SECTION_HEADER_HEIGHT = 42
export const NODE_VERTICAL_STEP = 150
export const NODE_BUTTON_ROW_HEIGHT = 146
export const PATH_BOTTOM_PADDING = 92
export const ACTIVE_SCROLL_TOP_OFFSET = 96

interface UnitTitleMarker {
  id: string
  /** Empty for a unit without one: it is called by its order. */
  title: string
  tone: HomeLearningPathNodeTone
  top: number
  /** Where the unit's last node ends. */
  bottom: number
  unitOrder: number
}

interface PathLayout {
  contentHeight: number
  nodeTopByDisplayId: Map<string, number>
  titleMarkers: UnitTitleMarker[]
  /** Where the locked repeats begin that lengthen a short path; null without any. */
  repeatsTop: number | null
}

export const getPathAreaMinHeight = (nodeCount: number = MIN_PATH_NODE_COUNT): number =>
  PATH_TOP_PADDING + Math.max(nodeCount, 1) * NODE_VERTICAL_STEP + PATH_BOTTOM_PADDING

export const isRepeat = ({ displayId, baseId }: HomeLearningPathDisplayNode): boolean =>
  displayId !== `${baseId}-0`

/** Places every unit's title with its nodes below it, one under the other. */
export function buildHomeLearningPathUnitTitleLayout({
  units,
  nodes,
}: {
  units: HomeLearningPathUnit[]
  nodes: HomeLearningPathDisplayNode[]
}): PathLayout {
  const nodeTopByDisplayId = new Map<string, number>()
  const nodesByUnit = new Map<string, HomeLearningPathDisplayNode[]>(units.map(({ id }) => [id, []]))
  const repeats: HomeLearningPathDisplayNode[] = []
  for (const node of nodes) {
    if (isRepeat(node)) repeats.push(node)
    else nodesByUnit.get(node.unitId)?.push(node)
  }

  let cursor = PATH_TOP_PADDING
  let lowestEdge = PATH_TOP_PADDING + UNIT_SECTION_HEADER_HEIGHT
  const placeSection = (section: HomeLearningPathDisplayNode[]) => {
    const top = cursor
    cursor += UNIT_SECTION_HEADER_HEIGHT
    lowestEdge = Math.max(lowestEdge, cursor)
    for (const node of section) {
      nodeTopByDisplayId.set(node.displayId, cursor)
      lowestEdge = cursor + NODE_BUTTON_ROW_HEIGHT
      cursor += NODE_VERTICAL_STEP
    }
    return top
  }

  const titleMarkers = units.map(({ id, title, tone, unitOrder }) => {
    const top = placeSection(nodesByUnit.get(id) ?? [])
    return { id, title: title.trim(), tone, unitOrder, top, bottom: cursor }
  })
  const repeatsTop = repeats.length > 0 ? placeSection(repeats) : null
  return { contentHeight: lowestEdge + PATH_BOTTOM_PADDING, nodeTopByDisplayId, titleMarkers, repeatsTop }
}

/** The unit that the upper edge of the visible part stands in. */
export function getHomeLearningPathUnitOrderForScrollOffset({
  fallbackUnitOrder,
  scrollOffsetY,
  titleMarkers,
}: {
  fallbackUnitOrder: number | null
  scrollOffsetY: number
  titleMarkers: UnitTitleMarker[]
}): number | null {
  const probe = scrollOffsetY + UNIT_SECTION_HEADER_HEIGHT / 2
  return titleMarkers.findLast(({ top }) => top <= probe)?.unitOrder ?? fallbackUnitOrder
}

export const getActiveNodeScrollOffset = (activeTop: number): number =>
  Math.max(0, activeTop - ACTIVE_SCROLL_TOP_OFFSET)
