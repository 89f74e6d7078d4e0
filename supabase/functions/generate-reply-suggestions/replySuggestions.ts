import { type Handler, json, optionalText, textField } from '../_shared/handler.ts'
import { romanize } from '../_shared/korean.ts'
import { inLanguage } from '../_shared/languages.ts'
import { readCard, readState, sceneOf } from '../_shared/sceneChat.ts'

/** The suggestions written for the scene, those first that the learner has not used yet. */
export const replySuggestions: Handler = async (fields, { client, userId }) => {
  const locale = optionalText(fields, 'locale') || 'en'
  const card = await readCard(client, textField(fields, 'sessionId'))
  const state = await readState(client, userId, card.id)
  const scene = sceneOf(card, state?.current_scene_id ?? card.initial_scene_id)
  const said = new Set(state?.transcript_payload.filter((m) => m.role === 'user').map((m) => m.text))
  const unused = scene.suggestions.filter((line) => !said.has(line.text))
  const suggestions = (unused.length > 0 ? unused : scene.suggestions).slice(0, 3).map((line) => ({
    id: `${scene.sceneId}-${scene.suggestions.indexOf(line)}`,
    text: line.text,
    romanization: line.romanization ?? romanize(line.text),
    translation: inLanguage(line.translation, locale),
  }))
  return json({ suggestions })
}
