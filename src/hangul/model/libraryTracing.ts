import payload from '../data/hangulVectorMasks.json'
import type { HangulTracingDefinition } from '../types'
import {
  buildHangulTracingDefinitionFromVectorMaskPayload,
  getVectorMaskPayloadCharacters,
  type HangulVectorMaskPayload,
} from './vectorMasks'

/** The definition of a letter; the first one there is when it has none of its own. */
export function getLibraryTracingDefinition(
  letter: string,
  masks = payload as unknown as HangulVectorMaskPayload,
): HangulTracingDefinition | null {
  const characters = getVectorMaskPayloadCharacters(masks)
  const inOrder = characters.includes(letter) ? [letter, ...characters] : characters
  for (const character of inOrder) {
    const definition = buildHangulTracingDefinitionFromVectorMaskPayload(masks, character)
    if (definition) return definition
  }
  return null
}
