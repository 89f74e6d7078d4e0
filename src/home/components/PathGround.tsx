import { StyleSheet, View } from 'react-native'
import { LinearGradient } from '@/ui/LinearGradient'
import { MovingView } from '@/ui/moving'
import { getHomeLearningPathNodeColors } from '../homeLearningPath'
import type { HomeLearningPathNodeTone } from '../types'

/** A breath of the current unit's colour behind the head of the screen. */
export function PathGround({ tone }: { tone: HomeLearningPathNodeTone }) {
  return (
    <View style={styles.band}>
      <MovingView
        style={[
          StyleSheet.absoluteFill,
          { backgroundColor: getHomeLearningPathNodeColors({ tone }).shadow },
          { transitionProperty: 'backgroundColor', transitionDuration: '450ms' },
        ]}
      />
      <LinearGradient colors={['rgba(255, 255, 255, 0)', '#FFFFFF']} style={StyleSheet.absoluteFill} />
    </View>
  )
}

const styles = StyleSheet.create({
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: 318, pointerEvents: 'none' },
})
