import {
  type Conversation,
  type ConversationCommand,
  type ConversationEvent,
  startConversation,
  stepConversation,
  visibleMessages,
} from './conversation'
import type { ChatSceneRuntime, Turn } from './runtime'

/** A line that begins with ">" is the learner's; its text is its turn's id too. */
const runtimeOf = (lines: string[], more: Partial<ChatSceneRuntime> = {}): ChatSceneRuntime => ({
  sessionId: 'chat',
  chatTitle: 'Chat',
  sceneId: `scene-${lines.length}`,
  messages: lines.map((line) =>
    line.startsWith('>')
      ? { id: `turn-${line.slice(1)}`, role: 'user', ko: line.slice(1) }
      : { id: line, role: 'character', ko: line },
  ),
  suggestions: [],
  pendingInteraction: null,
  isCompleted: false,
  ...more,
})

const GREETED = ['안녕']
const ANSWERED = ['안녕', '>네', '좋아요', '뭐 해요']

const opened = (lines: string[], era = 0, newCount = 0): ConversationEvent => ({
  type: 'opened',
  era,
  runtime: runtimeOf(lines),
  newCount,
})
const send = (ko: string, more: Partial<Turn> = {}): ConversationEvent => ({
  type: 'send',
  turn: { id: ko, kind: 'text', ko, ...more },
})
const typed = (text: string): ConversationEvent => ({ type: 'typed', text })
const revealed = (messageId: string): ConversationEvent => ({ type: 'revealed', messageId })
const answered: ConversationEvent = { type: 'answered', era: 1, runtime: runtimeOf(ANSWERED) }
const failed: ConversationEvent = { type: 'turnFailed', era: 1 }
const sending = [opened(GREETED), typed('네'), send('네')]

function run(events: ConversationEvent[], start: Conversation = startConversation(null)) {
  let state = start
  const commands: ConversationCommand[] = []
  for (const event of events) {
    const step = stepConversation(state, event)
    state = step.state
    commands.push(...step.commands)
  }
  const sent = commands.flatMap((command) => (command.type === 'send' ? command.turn.id : []))
  return { ...state, lines: visibleMessages(state).map(({ ko }) => ko), sent, commands }
}

test.each<[string, ConversationEvent[], Partial<ReturnType<typeof run>>]>([
  ['a new chat is typed', [opened(GREETED, 0, 1)], { phase: 'revealing', lines: [] }],
  ['a restored chat shows at once', [opened(ANSWERED)], { phase: 'waiting', shown: 4 }],
  ['an opening fails', [{ type: 'openFailed', era: 0 }], { phase: 'failed', error: 'load' }],
  ['nothing is sent before the opening', [send('네')], { phase: 'opening', sent: [] }],
  ['a reply shows at once', sending, { phase: 'sending', lines: ['안녕', '네'], draft: '' }],
  ['one turn at a time', [...sending, send('네', { id: 'again' })], { sent: ['네'] }],
  ['the own message is not doubled', [...sending, answered], { phase: 'revealing', lines: ['안녕', '네'] }],
  [
    'messages come one by one, and a timer counts once',
    [...sending, answered, revealed('좋아요'), revealed('좋아요')],
    { phase: 'revealing', lines: ['안녕', '네', '좋아요'] },
  ],
  ['no reply while the character types', [...sending, answered, send('왜')], { sent: ['네'] }],
  ['a refresh does not hurry the typing', [...sending, answered, opened(ANSWERED, 1)], { shown: 2 }],
  [
    'an opening older than a turn is dropped',
    [...sending, answered, opened(GREETED)],
    { phase: 'revealing', lines: ['안녕', '네'] },
  ],
  [
    'the end waits for the last message',
    [...sending, { ...answered, runtime: runtimeOf(['안녕', '>네', '잘 자요'], { isCompleted: true }) }],
    { phase: 'revealing' },
  ],
  [
    'a failed message goes back into the input',
    [...sending, failed, opened(GREETED, 1)],
    { lines: ['안녕'], draft: '네', error: 'message' },
  ],
  [
    'what could not be translated is no longer complained of once it is gone',
    [opened(GREETED), typed('xyz'), { type: 'error', error: 'untranslatable' }, typed('')],
    { error: null },
  ],
  ['what was typed meanwhile stays too', [...sending, typed('그리고'), failed], { draft: '네 그리고' }],
  [
    'a failed suggestion leaves own words alone',
    [opened(GREETED), typed('hello'), send('네', { kind: 'suggestion' }), failed],
    { draft: 'hello', error: 'reply' },
  ],
  [
    'sent again, it is the same turn',
    [...sending, failed, send('네', { id: 'new' })],
    { sent: ['네', '네'] },
  ],
  ['other words are another turn', [...sending, failed, send('왜')], { sent: ['네', '왜'] }],
  [
    'only the answer was lost',
    [...sending, typed('그리고'), failed, opened(ANSWERED, 1)],
    { phase: 'revealing', lines: ['안녕', '네'], draft: '그리고', error: null, turn: null },
  ],
])('%s', (_name, events, expected) => expect(run(events)).toMatchObject(expected))

describe('a room that was left while a turn travelled', () => {
  const cached = startConversation({
    runtime: runtimeOf(GREETED),
    turn: { id: '네', kind: 'text', ko: '네' },
  })

  test('shows the rest when the turn has arrived', () => {
    expect(run([opened(ANSWERED)], cached)).toMatchObject({ phase: 'waiting', shown: 4, draft: '' })
  })

  test('offers its text again when not, also without a network, and sends it as the same turn', () => {
    const offline = run([{ type: 'openFailed', era: 0 }], cached)
    expect(offline).toMatchObject({ lines: GREETED, draft: '네', error: 'load' })
    expect(run([send('네', { id: 'new' })], offline).sent).toEqual(['네'])
  })
})

test.each<[string, Partial<ChatSceneRuntime>, string[]]>([
  ['a plain answer', {}, ['suggest', 'scheduleNudge']],
  ['a card', { pendingInteraction: { type: 'permission' } }, ['scheduleNudge']],
  ['the end', { isCompleted: true }, ['cancelNotifications']],
])('what %s sets off', (_name, more, expected) => {
  const { commands } = run([{ ...answered, runtime: runtimeOf(ANSWERED, more) }], run(sending))
  expect(commands.map(({ type }) => type)).toEqual([...expected, 'noteProgress'])
})

test.each([
  ['who only looks into a room', run([]), false],
  ['whose answer arrives late', run([...sending, failed]), true],
])('one %s is called back: %s', (_name, room, isCalledBack) => {
  const { commands } = run([opened(ANSWERED, room.era)], room)
  expect(commands.some(({ type }) => type === 'scheduleNudge')).toBe(isCalledBack)
})
