import { type ReactNode, useEffect, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Image } from '@/ui/Image'
import type { HomeLearningPathNode } from '../types'

interface NodePictureProps {
  node: Pick<HomeLearningPathNode, 'kind' | 'thumbnailUrl'>
  style?: ViewStyle
  /** Stands there when there is no picture. */
  children: ReactNode
}

const RETRY_MS = 8000

/** A still of an episode fills its place. A word's picture is shown whole, on its own ground. */
export function NodePicture({ node: { kind, thumbnailUrl }, style, children }: NodePictureProps) {
  const [hasFailed, setFailed] = useState(false)
  useEffect(() => {
    if (!hasFailed) return
    const timer = setTimeout(() => setFailed(false), RETRY_MS)
    return () => clearTimeout(timer)
  }, [hasFailed])

  const url = thumbnailUrl?.trim()
  if (!url || hasFailed) return children
  const isWord = kind === 'voca'
  return (
    <View style={[styles.window, style]}>
      {isWord && <Image source={url} contentFit="fill" style={styles.ground} />}
      <Image
        source={url}
        contentFit={isWord ? 'contain' : 'cover'}
        transition={120}
        onError={() => setFailed(true)}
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
