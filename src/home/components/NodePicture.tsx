import { Image } from 'expo-image'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { HomeLearningPathNodeKind } from '../types'

interface NodePictureProps {
  url: string
  kind: HomeLearningPathNodeKind
  style?: ViewStyle
}

/** A still of an episode fills its place. A word's picture is shown whole, on its own ground. */
export function NodePicture({ url, kind, style }: NodePictureProps) {
  const isWord = kind === 'voca'
  return (
    <View style={[styles.window, style]}>
      {isWord && <Image source={url} contentFit="fill" style={styles.ground} />}
      <Image
        source={url}
        contentFit={isWord ? 'contain' : 'cover'}
        transition={120}
        style={[styles.picture, !isWord && styles.enlarged]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  window: { flex: 1, overflow: 'hidden' },
  picture: { flex: 1 },
  enlarged: { transform: [{ scale: 1.3 }] },
  /** The picture's upper margin, drawn out until it fills the place. */
  ground: { position: 'absolute', top: -80, height: 2700, left: '-10%', width: '120%' },
})
