/*
 * Works out whom and what the opening views show, from the film's metadata and the learner's
 * characters. The character is chosen first, and name, headline and picture follow from it, each
 * with a fallback, so the views have something to show while `metadata` is still null.
 */
import { useTranslation } from 'react-i18next'
import { resolveSelectedCharacterWithFallback } from '@/characters/characterAccess'
import { getCharacterAvatarAsset } from '@/characters/characterAvatarAssets'
import { useCharacter } from '@/characters/useCharacter'
import { getTranslated } from '@/core/contentTranslation'
import { SimulationMedia } from '@/core/simulationMedia'
import type { SimulationMetadata } from '@/courses/simulationRecords'

/** Names, headlines and the picture of the views before the first segment. */
export function useOpeningLook(videoId: string, metadata: SimulationMetadata | null) {
  const { t } = useTranslation('video')
  const { characters, selectedCharacterKey } = useCharacter()
  // An empty name matches nobody in the search below, which then falls back to the selected
  // character.
  const filmedName = metadata?.characterName.trim() ?? ''
  // In the course of another character it is the one on film who teaches.
  const character =
    characters.find(
      ({ romanName, koreanName }) => filmedName && [romanName, koreanName].includes(filmedName),
    ) ??
    resolveSelectedCharacterWithFallback({
      characters,
      selectedCharacterKey,
      loggerContext: 'VideoSimulationScreen',
    })
  // `||` and not `??`, so a romanised name of blanks only gives way to the Korean one.
  const name = character?.romanName?.trim() || character?.koreanName?.trim()
  const teachingPrepHeadline = name
    ? t('simulation.teachingPrepDefaultHeadline', { name })
    : t('simulation.teachingPrepGenericHeadline')
  const goal = getTranslated(metadata?.goal, metadata?.goal_i18n).trim()
  // Null metadata gives no thumbnail, and the picture is then the character's avatar.
  const thumbnailUrl =
    metadata && (metadata.thumbnailUrl || SimulationMedia.getThumbnailUrl(videoId, metadata.updatedAt))
  return {
    characterKey: character?.key ?? 'do_min',
    characterName: name || filmedName,
    teachingPrepHeadline,
    defaultSessionPrepHeadline: goal || metadata?.title?.trim() || teachingPrepHeadline,
    backgroundImageSource: thumbnailUrl || getCharacterAvatarAsset(character?.key),
  }
}

export type OpeningLook = ReturnType<typeof useOpeningLook>
