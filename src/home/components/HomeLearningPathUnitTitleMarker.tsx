import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { motion } from '@/ui/tokens'
import { webTransition } from '@/ui/webMotion'
import { getHomeLearningPathNodeColors } from '../homeLearningPath'
import { UNIT_SECTION_HEADER_HEIGHT } from '../model/pathLayout'
import type { HomeLearningPathNodeTone } from '../types'

interface HomeLearningPathUnitTitleMarkerProps {
  title: string
  tone: HomeLearningPathNodeTone
  top: number
  /** Its title stands elsewhere on the screen. */
  isHidden?: boolean
}

export const HomeLearningPathUnitTitleMarker = memo(function HomeLearningPathUnitTitleMarker({
  title,
  tone,
  top,
  isHidden = false,
}: HomeLearningPathUnitTitleMarkerProps) {
  const line = [styles.line, { backgroundColor: getHomeLearningPathNodeColors({ tone }).border }]
  return (
    <View aria-hidden={isHidden} style={[styles.row, { top }, isHidden && styles.hidden]}>
      <View style={line} />
      <AppText weight="bold" center numberOfLines={2} accessibilityRole="header" style={styles.title}>
        {title}
      </AppText>
      <View style={line} />
    </View>
  )
})

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    zIndex: 2,
    left: 8,
    right: 8,
    height: UNIT_SECTION_HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    pointerEvents: 'none',
    ...webTransition('opacity', motion.quick),
  },
  hidden: { opacity: 0 },
  line: { flex: 1, height: 2, borderRadius: 1, opacity: 0.42 },
  title: {
    maxWidth: '72%',
    paddingHorizontal: 10,
    paddingVertical: 4,
    fontSize: 13,
    lineHeight: 16,
    color: '#8B8D98',
  },
})
