import { type Handler, json, optionalText, textField } from '../_shared/handler.ts'
import { readCard, readState, sceneOf, suggestionsOf } from '../_shared/sceneChat.ts'

/** The suggestions written for the scene, those first that the learner has not used yet. */
export const replySuggestions: Handler = async (fields, { client, userId }) => {
  const locale = optionalText(fields, 'locale') || 'en'
  const card = await readCard(client, textField(fields, 'sessionId'))
  const state = await readState(client, userId, card.id)
  const scene = sceneOf(card, state?.current_scene_id ?? card.initial_scene_id)
  const said = new Set(state?.transcript_payload.filter((m) => m.role === 'user').map((m) => m.text))
  const all = suggestionsOf(scene, locale)
  const unused = all.filter((line) => !said.has(line.text))
  // A scene of one turn offers everything, also what was a good answer to an earlier question.
  const offered = scene.turnsToNext > 1 && unused.length > 0 ? unused : all
  return json({ suggestions: offered.slice(0, 3) })
}
