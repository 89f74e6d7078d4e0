import { type Card, openChat, type Scene, takeTurn } from './sceneChat.ts'

const scene = (sceneId: string, nextSceneId: string | null, question = `${sceneId}?`): Scene => ({
  sceneId,
  openingMessages: [{ text: question }],
  replies: [],
  fallbackMessages: [{ text: `${question} 좋아요.` }],
  suggestions: [],
  turnsToNext: 1,
  nextSceneId,
})
const chatOf = (...scenes: Scene[]) => ({ id: 'chat', initial_scene_id: scenes[0]!.sceneId, scenes }) as Card

test.each([
  ['stays as it is', chatOf(scene('a', 'b'), scene('b', 'c'), scene('c', null)), ['b? 좋아요.', 'c?'], false],
  [
    'is renamed',
    chatOf(scene('a', 'x'), scene('x', 'c', 'b?'), scene('c', null)),
    ['b? 좋아요.', 'c?'],
    false,
  ],
  ['is taken out', chatOf(scene('a', 'c'), scene('c', null)), ['c?'], false],
  ['is taken out at the end', chatOf(scene('a', null)), [], true],
  ['is taken out with all before it', chatOf(scene('c', null)), ['c?'], false],
])('a chat goes on when the scene that a learner is in %s', (_, later, expected, isOver) => {
  const before = chatOf(scene('a', 'b'), scene('b', 'c'), scene('c', null))
  const turn = { id: 't', text: '네', locale: 'ko', now: '2026-01-01T00:00:00Z' }
  const state = takeTurn(before, openChat(before, 'ko', turn.now), turn)
  const next = takeTurn(later, state, turn)
  const answers = next.transcript_payload.slice(state.transcript_payload.length + 1)
  expect([answers.map(({ text }) => text), next.completed_at !== null]).toEqual([expected, isOver])
})
