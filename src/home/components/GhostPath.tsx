import { StyleSheet, View } from 'react-native'
import { MovingView } from '@/ui/moving'
import { getHomeLearningPathAutoAlignment } from '../homeLearningPath'
import { NODE_VERTICAL_STEP } from '../model/pathLayout'
import { ROW_PLACES } from './nodeLook'
import { breathing } from './pathMotion'

/** Where the path will stand as soon as it has arrived. */
export function GhostPath() {
  return (
    <MovingView accessibilityRole="progressbar" style={[styles.area, breathing]} testID="home-path-loading">
      {[0, 1, 2, 3].map((nodeIndex) => (
        <View
          key={nodeIndex}
          style={[
            styles.row,
            { top: 26 + nodeIndex * NODE_VERTICAL_STEP },
            ROW_PLACES[getHomeLearningPathAutoAlignment({ nodeIndex })],
          ]}
        >
          <View style={styles.node} />
        </View>
      ))}
    </MovingView>
  )
}

const styles = StyleSheet.create({
  area: { flex: 1, marginHorizontal: 20, overflow: 'hidden' },
  row: { position: 'absolute', width: 148, alignItems: 'center' },
  node: { width: 100, height: 132, borderRadius: 36, backgroundColor: '#EEF0F4' },
})
