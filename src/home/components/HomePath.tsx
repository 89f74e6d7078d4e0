import { useCallback, useMemo, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { LinearGradient } from '@/ui/LinearGradient'
import { column, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { useTouchShield } from '@/ui/useTouchShield'
import { getHomeLearningPathNodeColors } from '../homeLearningPath'
import type { HomeLearningPath } from '../hooks/useHomeLearningPath'
import { usePathScroll } from '../hooks/usePathScroll'
import { getPathAreaMinHeight, NODE_BUTTON_ROW_HEIGHT } from '../model/pathLayout'
import type { HomeLearningPathDisplayNode } from '../types'
import { HomeLearningPathNodeButton } from './HomeLearningPathNodeButton'
import { HomeLearningPathUnitTitleMarker } from './HomeLearningPathUnitTitleMarker'
import { HomeMediaPreview } from './HomeMediaPreview'
import { HomePathStartPopover, POPOVER_HEIGHT } from './HomePathStartPopover'

interface HomePathProps {
  path: HomeLearningPath
  /** The start card names it, so its title marker is hidden. */
  currentUnitOrder: number | null
  onScroll: (offset: number) => void
  onStart: (node: HomeLearningPathDisplayNode) => void
  onOpenRoleplay: () => void
}

const POPOVER_OFFSET = 148

/** The winding column of nodes. Only what is near the visible part is drawn, however long the path is. */
export function HomePath({ path, currentUnitOrder, onScroll, onStart, onOpenRoleplay }: HomePathProps) {
  const { t } = useTranslation('common')
  const { bottom } = useSafeAreaInsets()
  const { width, columnWidth } = useAppWindow()
  const side = Math.max(spacing.screen, (width - columnWidth) / 2)
  const { displayNodes, activeNode, layout, learningPathContent } = path
  const topOf = (node: HomeLearningPathDisplayNode | undefined) =>
    node && layout.nodeTopByDisplayId.get(node.displayId)
  const { scrollProps, drawn, reveal } = usePathScroll(topOf(activeNode), learningPathContent.units, onScroll)
  const [selectedId, setSelectedId] = useState<string | null>(null)
  const selected = displayNodes.find((node) => node.baseId === selectedId && node.status !== 'locked')
  const selectedTop = topOf(selected)
  useTouchShield(selectedId)

  const isDrawn = (top: number) => top + NODE_BUTTON_ROW_HEIGHT > drawn.from && top < drawn.to
  const placedNodes = useMemo(
    () => displayNodes.map((node) => ({ node, top: layout.nodeTopByDisplayId.get(node.displayId) ?? 0 })),
    [displayNodes, layout],
  )
  const markers = layout.titleMarkers.filter(({ top, bottom }) => bottom > drawn.from && top < drawn.to)

  const toggle = useCallback(
    (node: HomeLearningPathDisplayNode) => {
      setSelectedId((id) => (id === node.baseId ? null : node.baseId))
      const top = layout.nodeTopByDisplayId.get(node.displayId) ?? 0
      reveal(PATH_TOP + top + POPOVER_OFFSET + POPOVER_HEIGHT + 16)
    },
    [layout, reveal],
  )
  const clearSelection = () => setSelectedId(null)

  return (
    <ScrollView
      {...scrollProps}
      showsVerticalScrollIndicator={false}
      style={styles.scroll}
      contentContainerStyle={[styles.content, { paddingBottom: bottom }]}
      testID="home-path"
    >
      <View
        style={[
          column,
          { minHeight: Math.max(getPathAreaMinHeight(displayNodes.length), layout.contentHeight) },
        ]}
      >
        {selected && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={t('home.start.closePanel')}
            onPress={clearSelection}
            style={styles.pressLayer}
          />
        )}
        <HomeMediaPreview
          onPress={() => {
            clearSelection()
            onOpenRoleplay()
          }}
        />
        {markers.map(({ id, tone, top, bottom }) => (
          <LinearGradient
            key={`ground-${id}`}
            colors={[getHomeLearningPathNodeColors({ tone }).shadow, '#FFFFFF00']}
            style={[styles.unitGround, { top, height: bottom - top, left: -side, right: -side }]}
          />
        ))}
        {markers.map(({ id, title, unitOrder, tone, top }) => (
          <HomeLearningPathUnitTitleMarker
            key={id}
            title={title || t('home.unit', { order: unitOrder })}
            tone={tone}
            top={top}
            isHidden={unitOrder === currentUnitOrder}
          />
        ))}
        {layout.repeatsTop !== null && (
          <HomeLearningPathUnitTitleMarker title={t('home.moreToCome')} tone="gray" top={layout.repeatsTop} />
        )}
        {placedNodes.map(
          ({ node, top }) =>
            isDrawn(top) && (
              <HomeLearningPathNodeButton
                key={node.displayId}
                node={node}
                top={top}
                isSelected={node === selected}
                onPress={toggle}
              />
            ),
        )}
        {selected && selectedTop !== undefined && (
          <HomePathStartPopover
            key={selected.displayId}
            colors={getHomeLearningPathNodeColors({ tone: selected.tone })}
            node={selected}
            top={selectedTop + POPOVER_OFFSET}
            onStart={() => {
              clearSelection()
              onStart(selected)
            }}
          />
        )}
      </View>
    </ScrollView>
  )
}

/** Nodes disappear behind the lower half of the start card, not at an edge that nobody sees. */
const BEHIND_CARD = 48
const PATH_TOP = BEHIND_CARD + 12

const styles = StyleSheet.create({
  scroll: { flex: 1, marginTop: -BEHIND_CARD },
  content: { minHeight: 800, paddingHorizontal: spacing.screen, paddingTop: PATH_TOP },
  unitGround: { position: 'absolute', borderRadius: 32, pointerEvents: 'none' },
  pressLayer: { ...StyleSheet.absoluteFill, zIndex: 3 },
})
