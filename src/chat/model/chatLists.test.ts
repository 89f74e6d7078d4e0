import type { SceneChatEntrypoint, SceneChatSessionState } from '../types'
import { buildChatLists } from './chatLists'
import { previewOf } from './previewOf'

/** All of one character; each story opens with the episode of its name. */
const entrypoints = ['talk', 'first', 'second'].map(
  (id, displayOrder) =>
    ({
      id,
      displayOrder,
      characterId: 'minji',
      character: { key: 'min_ji', romanName: 'Minji' },
      availabilityType: id === 'talk' ? 'always_available' : 'episode_completed',
      dramaEpisodeId: id === 'talk' ? null : id,
    }) as SceneChatEntrypoint,
)
const started = (entrypointId: string) => ({ entrypointId, turnCount: 1 }) as SceneChatSessionState

test.each<[string, string[], string[], string[], string[], string[]?]>([
  ['a new learner', [], [], ['talk 1'], ['first 0']],
  ['the character is still locked', [], [], [], ['talk 0', 'first 0'], ['minji']],
  ['an episode opens its chat with a locked character', ['first'], [], ['first 1'], ['talk 0'], ['minji']],
  ['a started chat stays open', [], ['talk'], ['talk 0'], ['first 0'], ['minji']],
  ['an episode is finished', ['first'], ['talk'], ['talk 0', 'first 1'], []],
  ['the latest story takes the place', ['first', 'second'], ['first'], ['talk 1', 'second 1'], []],
  ['a started story is open without its episode', [], ['second'], ['talk 1', 'second 0'], []],
])('%s', (_name, completedEpisodeIds, startedIds, active, locked, lockedCharacterIds = []) => {
  const states = startedIds.map(started)
  const lists = buildChatLists(entrypoints, { completedEpisodeIds, states, lockedCharacterIds })
  const told = [lists.activeChats, lists.lockedChats].map((chats) =>
    chats.map((chat) => `${chat.sessionId} ${chat.unreadCount}`),
  )
  expect(told).toEqual([active, locked])
})

test.each([
  ['{{name}}, are you up?', 'A$&B', 'A$&B, are you up?'],
  ['{{name}}, ¿sigues en pie?', ' ', '¿Sigues en pie?'],
  ['{{name}}さん、まだ起きてますか？', null, 'まだ起きてますか？'],
])('the preview "%s" for the name "%s"', (text, name, expected) =>
  expect(previewOf(text, name)).toBe(expected),
)
