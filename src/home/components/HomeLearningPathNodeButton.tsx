import { useIsFocused } from 'expo-router'
import { memo, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { MovingView } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { motion } from '@/ui/tokens'
import { webTransition } from '@/ui/webMotion'
import { isRepeat, NODE_BUTTON_ROW_HEIGHT, NODE_VERTICAL_STEP } from '../model/pathLayout'
import type { HomeLearningPathDisplayNode } from '../types'
import { NodePicture } from './NodePicture'
import { getNodeLook, hexToRgba, NODE_ICONS, ROW_PLACES } from './nodeLook'
import { glowing, pausing, stamped } from './pathMotion'

interface HomeLearningPathNodeButtonProps {
  node: HomeLearningPathDisplayNode
  top: number
  /** Its popover is open. */
  isSelected: boolean
  onPress: (node: HomeLearningPathDisplayNode) => void
}

const EDGE = 5

export const HomeLearningPathNodeButton = memo(function HomeLearningPathNodeButton({
  node,
  top,
  isSelected,
  onPress,
}: HomeLearningPathNodeButtonProps) {
  const { t } = useTranslation('common')
  const { status, kind } = node
  const withPicture = !isRepeat(node) && Boolean(node.thumbnailUrl?.trim())
  const look = getNodeLook(status, node.tone, withPicture)
  const isLocked = status === 'locked'
  const Icon = NODE_ICONS[kind]
  const [firstStatus] = useState(status)
  return (
    <View style={[styles.row, { top }, ROW_PLACES[node.align]]}>
      {status === 'active' && <Glow />}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${status === 'complete' ? `${t('home.node.clear')}, ` : ''}${node.label} ${node.lessonTitle}`}
        aria-disabled={isLocked}
        disabled={isLocked}
        onPress={() => onPress(node)}
        testID={`home-path-node-${node.id}`}
        style={({ pressed }) => [
          styles.button,
          {
            backgroundColor: look.fill,
            borderColor: look.border,
            borderWidth: look.borderWidth,
            opacity: pressed ? 0.92 : look.opacity,
            boxShadow: `0 ${pressed ? 1 : EDGE}px 0 ${look.edge}, ${look.shadow}`,
            transform: [{ translateY: pressed ? EDGE - 1 : 0 }],
          },
        ]}
      >
        <View style={[styles.face, { backgroundColor: look.face, borderColor: look.faceBorder }]}>
          <NodePicture
            node={withPicture ? node : { kind, thumbnailUrl: null }}
            style={{ opacity: look.pictureOpacity }}
          >
            <View style={[styles.iconGround, { backgroundColor: look.iconGround }]}>
              <Icon size={32} strokeWidth={2.8} color={look.icon} />
            </View>
          </NodePicture>
        </View>
        {status === 'complete' && (
          <MovingView style={[styles.clearBadge, firstStatus !== 'complete' && stamped]}>
            <AppText weight="bold" color="white" style={styles.badgeText}>
              {t('home.node.clear')}
            </AppText>
          </MovingView>
        )}
      </Pressable>
      {status === 'active' && !isSelected && (
        <View style={styles.startBadge}>
          <AppText weight="bold" color="white" style={styles.badgeText}>
            {t('home.node.start')}
          </AppText>
        </View>
      )}
    </View>
  )
})

/** Home stays behind whatever is open, where a phone would go on drawing every frame of it. */
const Glow = () => <MovingView style={[styles.glow, glowing, !useIsFocused() && pausing]} />

const WIDTH = 100
const HEIGHT = 132
const CORNER = 36
const SIDE = (148 - WIDTH) / 2
const ABOVE = (NODE_BUTTON_ROW_HEIGHT - HEIGHT) / 2
const highlight = semanticColors.point

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    zIndex: 6,
    width: 148,
    height: NODE_VERTICAL_STEP,
    pointerEvents: 'box-none',
  },
  glow: {
    position: 'absolute',
    left: (148 - 120) / 2,
    top: (NODE_BUTTON_ROW_HEIGHT - 152) / 2,
    width: 120,
    height: 152,
    borderRadius: 44,
    backgroundColor: hexToRgba(highlight, 0.12),
    boxShadow: `0 7px 16px ${hexToRgba(highlight, 0.2)}`,
    pointerEvents: 'none',
  },
  button: {
    position: 'absolute',
    left: SIDE,
    top: ABOVE,
    width: WIDTH,
    height: HEIGHT,
    borderRadius: CORNER,
    ...webTransition('transform, box-shadow, opacity', motion.press),
  },
  face: { flex: 1, borderRadius: CORNER - 1, borderWidth: 2, overflow: 'hidden' },
  iconGround: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  clearBadge: {
    position: 'absolute',
    left: 10,
    bottom: 16,
    minWidth: 78,
    minHeight: 24,
    paddingHorizontal: 6,
    borderRadius: 8,
    borderWidth: 2,
    borderColor: 'white',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: hexToRgba(highlight, 0.82),
    transform: [{ rotate: '-8deg' }],
    pointerEvents: 'none',
  },
  startBadge: {
    position: 'absolute',
    alignSelf: 'center',
    top: ABOVE + HEIGHT + 13 - 27,
    minWidth: 66,
    minHeight: 27,
    paddingHorizontal: 8,
    borderRadius: 14,
    borderWidth: 2,
    borderColor: 'white',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: highlight,
    boxShadow: `0 4px 8px ${hexToRgba(highlight, 0.22)}`,
    pointerEvents: 'none',
  },
  badgeText: { fontSize: 11, lineHeight: 16, textTransform: 'uppercase' },
})
