/*
 * Gives each NPC reaction a sound and plays it through one audio player. A new reaction object
 * runs the effect again, even when its type repeats, because the dependency is the object and not
 * its type. The cleanup of the earlier run comes first, so a replacement still under way learns
 * that it is out of date.
 */
import chime from '@assets/sounds/chime.wav'
import combo3 from '@assets/sounds/combo3.wav'
import combo5 from '@assets/sounds/combo5.wav'
import combomax from '@assets/sounds/combomax.wav'
import complete from '@assets/sounds/complete.wav'
import correct from '@assets/sounds/correct.wav'
import milestone from '@assets/sounds/milestone.wav'
import retry from '@assets/sounds/reactions/vezid/retry.mp3'
import recovery from '@assets/sounds/recovery.wav'
import wrong from '@assets/sounds/wrong.wav'
import { useEffect } from 'react'
import type { NpcReactionEvent } from '@/characters/types'
import { replaceAndPlayAudioPlayer } from '@/core/audio/safeAudioPlayer'
import { useAudioPlayer } from '@/core/audio/useAudioPlayer'
import type { NpcReactionType } from '@/core/records/character'
import type { AudioSource } from '@/platform/audio/types'

const SOUND_MAP: Record<NpcReactionType, AudioSource> = {
  lesson_start: chime,
  teaching_start: chime,
  retry_start: retry,
  correct,
  incorrect: wrong,
  recovery,
  milestone_50: milestone,
  combo_3: combo3,
  combo_5: combo5,
  combo_10: combomax,
  completion: complete,
}

/** Plays each new reaction's sound from its start, beside the character's own; it ends the one before. */
export function usePreviewSounds(reaction: NpcReactionEvent | null) {
  const player = useAudioPlayer()
  useEffect(() => {
    if (!reaction) return
    let isCurrent = true
    void replaceAndPlayAudioPlayer({
      player,
      source: SOUND_MAP[reaction.type],
      pauseBeforeReplace: true,
      loggerContext: 'NpcReactionDevScreen',
      loggerData: { reactionType: reaction.type },
      // Asked by the asynchronous replacement, so each run needs its own flag. With a shared one,
      // a newer reaction would set it to true again for the older call.
      shouldContinue: () => isCurrent,
    })
    return () => {
      isCurrent = false
    }
  }, [player, reaction])
}
