import { suggestionSent } from '../_shared/answer.ts'
import { isInDespair } from '../_shared/despair.ts'
import type { Backend } from '../_shared/handler.ts'
import { isIndecent } from '../_shared/indecent.ts'
import {
  type Card,
  conversationOf,
  currentScene,
  type Line,
  planTurn,
  type State,
  sceneOf,
} from '../_shared/sceneChat.ts'
import { writeLines } from '../_shared/writeLines.ts'

type Said = { id: string; text: string; locale: string }

/** By this a model calls for the answer to despair, which is written with care and in every language. */
const HELP = '긴급도움'

/** What is being written right now, by the message: one that is sent again meanwhile gets the same answer. */
const running = new Map<string, Promise<Line[]>>()

/**
 * The character's own answer to what the learner has thought up. The written scene stays the frame: it says who
 * speaks and how, and what comes next. A suggestion has the answer that was written and recorded for it, and so has
 * despair; an insult or an advance has none.
 */
export async function freeAnswer(backend: Backend, card: Card, state: State, said: Said): Promise<Line[]> {
  if ((card.despair && isInDespair(said.text)) || isIndecent(said.text)) return []
  if (suggestionSent(currentScene(card, state), said.text, said.locale)) return []
  const message = [backend.userId, card.id, said.id].join(' ')
  const answer = running.get(message) ?? write(backend, card, state, said)
  running.set(message, answer)
  return answer.finally(() => running.delete(message))
}

/** By what follows: the same scene, none, or another one. */
function wayOn(next: string | null | undefined): string {
  if (next === undefined) return 'Keep the conversation on its subject.'
  if (next === null) return 'The chat ends with your lines: say goodbye.'
  return 'Ask nothing: right after your lines the character writes "next", which must follow naturally.'
}

function write(backend: Backend, card: Card, state: State, { text, locale }: Said): Promise<Line[]> {
  const { scene, messages, next } = planTurn(card, state, text, locale)
  const help = card.despair
    ? `your only line is the one word "${HELP}": what the character then says is written already.`
    : 'write only that you care, and ask them to call for help now.'
  const following = next ? sceneOf(card, next).openingMessages : []
  return writeLines(backend, {
    wanted: `You write what a character answers in a chat with a learner of Korean. The character: ${card.persona}
Answer the last message of "conversation" in one or two short lines that show that you have understood it. Accept a refusal, and don't propose the same again.
If that message shows that the learner may be in danger, or may not want to live any more, ${help}
Use words and grammar as simple as in "style", and its level of politeness.
${wayOn(next)}`,
    given: {
      conversation: [...conversationOf(state), { learner: text }],
      style: [...scene.replies.flatMap((reply) => reply.messages), ...messages].map((line) => line.text),
      next: following.map((line) => line.text),
    },
    locale,
    mostLines: 2,
    mostLetters: 60,
    ready: card.despair && { sign: HELP, line: card.despair },
  })
}
