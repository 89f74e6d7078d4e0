import { absent, boolean, either, type Infer, list, nullable, oneOf, row, text } from '@/core/schema'

const line = { ko: text, romanization: absent(text), translation: absent(text) }

const MessageSchema = row({
  id: text,
  role: oneOf(['character', 'user']),
  ...line,
  isCorrectWriting: absent(boolean),
})

export const WordAlignmentSchema = list(row({ korean: text, native: text }))
const SuggestionSchema = row({ id: text, ...line, wordAlignment: absent(WordAlignmentSchema) })

export const ClozeSchema = row({
  type: oneOf(['cloze']),
  before: text,
  after: text,
  answer: text,
  chips: list(row({ ko: text, romanization: absent(text), meaning: text })),
})

const InteractionSchema = either(
  either(row({ type: oneOf(['choices']), choices: list(SuggestionSchema) }), ClozeSchema),
  either(row({ type: oneOf(['permission']) }), row({ type: oneOf(['reminder']), defaultAt: absent(text) })),
)

export const RuntimeSchema = row({
  sessionId: text,
  chatTitle: text,
  sceneId: absent(text),
  messages: list(MessageSchema),
  suggestions: list(SuggestionSchema),
  pendingInteraction: nullable(InteractionSchema),
  isCompleted: boolean,
})

export const TurnSchema = row({
  /** Travels along, so that the backend counts a turn once however often it is sent. */
  id: text,
  kind: oneOf(['text', 'suggestion', 'writing', 'cloze', 'permission', 'reminder']),
  /** Empty for a card that is answered without a message. */
  ...line,
  isCorrectWriting: absent(boolean),
})

export type ChatMessage = Infer<typeof MessageSchema>
export type ReplySuggestion = Infer<typeof SuggestionSchema>
export type Cloze = Infer<typeof ClozeSchema>
export type ChatInteraction = Infer<typeof InteractionSchema>
/** A conversation as the backend last told it. */
export type ChatSceneRuntime = Infer<typeof RuntimeSchema>
/** One step of the learner. */
export type Turn = Infer<typeof TurnSchema>

/** The most that the backend takes in one message. */
export const MESSAGE_LENGTH = 500

export const messageIdOf = (turn: Turn) => `turn-${turn.id}`
