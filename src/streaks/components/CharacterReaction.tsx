import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getCharacterReactionImageAsset } from '@/characters/characterReactionAssets'
import { Image } from '@/ui/Image'
import { easing, play } from '@/ui/keyframes'
import { MovingView, still } from '@/ui/moving'
import { useAppWindow } from '@/ui/useAppWindow'

const HAPPY = [
  'start',
  'correct',
  'recovery',
  'complete',
  'combo3',
  'combo5',
  'combo10',
  'milestone',
] as const

const SIZE = 160
/** A low screen needs the room for the days below. */
const PART_OF_SCREEN = 0.19

const cheer = play({
  0: { opacity: 0, transform: [{ translateY: 24 }, { scale: 0.7 }], animationTimingFunction: easing.springy },
  520: { opacity: 1, transform: [{ translateY: 0 }, { scale: 1 }] },
})

/** The learner's tutor is glad. Which of the happy faces it is, chance decides. */
export function CharacterReaction({
  characterKey,
  profileImage,
}: {
  characterKey: string
  profileImage?: number
}) {
  const size = Math.min(SIZE, useAppWindow().height * PART_OF_SCREEN)
  const [assetKey] = useState(() => HAPPY[Math.floor(Math.random() * HAPPY.length)] ?? 'complete')
  const [picture, setPicture] = useState<'loading' | 'shown' | 'missing'>('loading')
  const source =
    picture === 'missing' ? profileImage : getCharacterReactionImageAsset({ characterKey, assetKey })
  return (
    <View style={[styles.place, { height: size }]}>
      <MovingView style={picture === 'loading' ? styles.waiting : !still && cheer}>
        {source !== undefined && (
          <Image
            source={source}
            accessible={false}
            contentFit="contain"
            onLoad={() => setPicture((held) => (held === 'loading' ? 'shown' : held))}
            onError={() => setPicture('missing')}
            style={{ width: size, height: size }}
          />
        )}
      </MovingView>
    </View>
  )
}

const styles = StyleSheet.create({
  place: { marginBottom: 8, alignItems: 'center' },
  waiting: { opacity: 0 },
})
