import { type Handler, json, optionalText, textField } from '../_shared/handler.ts'
import {
  conversationOf,
  currentScene,
  type Line,
  openChat,
  readCard,
  readState,
  suggestionsOf,
} from '../_shared/sceneChat.ts'
import { writeLines } from '../_shared/writeLines.ts'

const OFFERED = 3
/** The written suggestions wait so long for the model's. */
const PATIENCE_MS = 3000
const pause = (ms: number) => new Promise<Line[]>((resolve) => setTimeout(resolve, ms, []))

/** The suggestions written for the scene, those first that the learner has not used yet; a model adds what is missing. */
export const replySuggestions: Handler = async (fields, backend) => {
  const { client, userId } = backend
  const locale = optionalText(fields, 'locale') || 'en'
  const card = await readCard(client, textField(fields, 'sessionId'))
  const state = (await readState(client, userId, card.id)) ?? openChat(card, locale, new Date().toISOString())
  const scene = currentScene(card, state)
  const said = new Set(state.transcript_payload.filter((m) => m.role === 'user').map((m) => m.text))
  const all = suggestionsOf(scene, locale)
  const unused = all.filter((line) => !said.has(line.text))
  // A scene of one turn offers everything, also what was a good answer to an earlier question.
  const offered = (scene.turnsToNext > 1 && unused.length > 0 ? unused : all).slice(0, OFFERED)
  const missing = OFFERED - offered.length
  if (missing === 0 || state.completed_at || all.length === 0) return json({ suggestions: offered })

  const writing = writeLines(backend, {
    wanted: `You suggest what a learner of Korean could answer to the last message of "conversation".
Write ${missing} short, different answers, as simple and as polite as those in "known", and with another meaning than these.`,
    given: { conversation: conversationOf(state), known: offered.map((line) => line.text) },
    locale,
    mostLines: missing,
    mostLetters: 40,
  })
  const written = await Promise.race([writing, pause(PATIENCE_MS)])
  const more = written.map((line, index) => ({ id: `${scene.sceneId}-more-${index}`, ...line }))
  return json({ suggestions: [...offered, ...more] })
}
