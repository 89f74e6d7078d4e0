import { useCallback, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { replaceAndPlayAudioPlayer } from '@/core/audio/safeAudioPlayer'
import { useAudioPlayer } from '@/core/audio/useAudioPlayer'
import { useLatestRef } from '@/core/useLatestRef'
import { getCharacterReactionSoundAsset, REACTION_ASSET_KEYS } from './characterReactionAssets'
import { NpcCharacterImage } from './components/NpcCharacterImage'
import { claimReactionSound } from './model/playedReactions'
import { REACTION_DURATIONS } from './reactionLooks'
import { preloadReactions } from './services/preloadReactions'
import type { NpcReactionConfig, NpcReactionEvent } from './types'

export interface NpcReactionOverlayProps {
  activeReaction: NpcReactionEvent | null
  comboCount: number
  config: NpcReactionConfig
  /** Called when the reaction has had its time. */
  onReactionComplete?: () => void
  /** Off: the reaction stays until its owner takes it away. */
  autoDismiss?: boolean
  playSound?: boolean
  /** The character does not fade out. */
  persistVisible?: boolean
  showLabels?: boolean
  /** Off: the character stands at the lower edge. */
  centered?: boolean
  /** Character and words side by side in one low strip, for where there is no room for more. */
  isStrip?: boolean
}

/** The character's reaction above a screen, which stays in use below it. */
export function NpcReactionOverlay({
  activeReaction,
  comboCount,
  config: { characterKey },
  onReactionComplete,
  autoDismiss = true,
  playSound = true,
  persistVisible = false,
  showLabels = true,
  centered = true,
  isStrip = false,
}: NpcReactionOverlayProps) {
  const player = useAudioPlayer()
  const event =
    activeReaction &&
    [characterKey, activeReaction.type, activeReaction.timestamp, activeReaction.dialogue].join('|')
  const duration = activeReaction ? REACTION_DURATIONS[activeReaction.type] : 0
  const latest = useLatestRef({ event, onReactionComplete })

  useEffect(() => void preloadReactions(characterKey), [characterKey])

  useEffect(() => {
    if (!event || !autoDismiss) return
    const timer = setTimeout(() => latest.current.onReactionComplete?.(), duration)
    return () => clearTimeout(timer)
  }, [event, autoDismiss, duration, latest])

  const type = activeReaction?.type
  const speak = useCallback(() => {
    if (!playSound || !event || !type || !claimReactionSound(event)) return
    void replaceAndPlayAudioPlayer({
      player,
      source: getCharacterReactionSoundAsset({ characterKey, assetKey: REACTION_ASSET_KEYS[type].sound }),
      loggerContext: 'NpcReactionOverlay',
      loggerData: { reactionType: type, characterKey },
      shouldContinue: () => latest.current.event === event,
    })
  }, [playSound, event, type, player, characterKey, latest])

  if (!activeReaction || !event) return null
  return (
    <View style={[styles.layer, isStrip ? styles.strip : !centered && styles.low]} testID="npc-reaction">
      <NpcCharacterImage
        key={event}
        type={activeReaction.type}
        characterKey={characterKey}
        comboCount={comboCount}
        showLabels={showLabels}
        persistVisible={persistVisible}
        isStrip={isStrip}
        onShown={speak}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    zIndex: 40,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  low: { justifyContent: 'flex-end', paddingBottom: 24 },
  // A remark of three lines grows downwards: above is the edge of the screen.
  strip: { justifyContent: 'flex-start', paddingTop: 3 },
})
