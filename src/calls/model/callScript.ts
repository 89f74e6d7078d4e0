import { anything, list, number, optional, row, text } from '@/core/schema'
import fallbackScript from '../data/fallbackCallScript.json'
import fallbackVoices from '../data/fallbackVoices.json'

type CallDemoLocale = 'en' | 'jp' | 'cn' | 'fr' | 'de' | 'es'

export type CallDemoLine = {
  ko: string
  ro?: string | null
  level?: string | null
  /** The length of its recording in seconds. */
  audio_dur?: number | null
} & Partial<Record<CallDemoLocale, string | null>>
type CharacterTurn = CallDemoLine & { speaker: 'ai' }
type UserTurn = { speaker?: string; choices: CallDemoLine[] }
export type CallDemoTurn = CharacterTurn | UserTurn

export type CallDemoScript = {
  id: string
  title: string
  /** Who speaks. Only the general tutor has an `avatar`: a character is shown with their own picture. */
  tutor: { name: string; avatar?: string | null }
  turns: CallDemoTurn[]
}

export const CALL_LEVEL = 'A1'
/** The call stands still for as long as a line says it lasts. */
const LONGEST_LINE_SECONDS = 60

const note = optional(text)
const LineSchema = row({
  ko: text,
  ro: note,
  level: note,
  en: note,
  jp: note,
  cn: note,
  fr: note,
  de: note,
  es: note,
  audio_dur: optional(number),
})
const ScriptSchema = row({
  id: text,
  title: text,
  tutor: row({ name: text, avatar: note }),
  turns: list(row({ speaker: anything, choices: anything })),
})

function isLine(value: unknown): boolean {
  const line = LineSchema.safeParse(value)
  if (!line.success) return false
  const seconds = line.data.audio_dur ?? 0
  return line.data.ko.trim() !== '' && seconds >= 0 && seconds <= LONGEST_LINE_SECONDS
}

const areLines = (value: unknown) => Array.isArray(value) && value.length > 0 && value.every(isLine)

/** Whether a call can be played to its end with it. */
export function isCallDemoScript(value: unknown): value is CallDemoScript {
  const script = ScriptSchema.safeParse(value)
  return (
    script.success &&
    script.data.turns.length > 0 &&
    script.data.turns.every((turn) => (turn.speaker === 'ai' ? isLine(turn) : areLines(turn.choices)))
  )
}

export const isCharacterTurn = (turn: CallDemoTurn): turn is CharacterTurn => turn.speaker === 'ai'

export const FALLBACK_CALL_DEMO_SCRIPT = fallbackScript as CallDemoScript

/** The built-in script, in the character's voice where it has been recorded in it. */
export function getFallbackScript(characterKey: string | undefined): CallDemoScript {
  const voice = Object.entries(fallbackVoices).find(([key]) => key === characterKey)?.[1]
  if (!voice) return FALLBACK_CALL_DEMO_SCRIPT
  const { title, turns } = FALLBACK_CALL_DEMO_SCRIPT
  return {
    id: voice.id,
    title,
    tutor: voice.tutor,
    turns: turns.map((turn, place) =>
      isCharacterTurn(turn) ? { ...turn, audio_dur: voice.durations[place] } : turn,
    ),
  }
}

const LOCALES: Record<string, CallDemoLocale> = { ja: 'jp', zh: 'cn', fr: 'fr', de: 'de', es: 'es' }

export const getCallDemoLocale = (language: string | undefined): CallDemoLocale =>
  LOCALES[language?.slice(0, 2).toLowerCase() ?? ''] ?? 'en'

export const getCallDemoTranslation = (line: CallDemoLine, locale: CallDemoLocale): string =>
  line[locale] ?? line.en ?? line.ko

/** Two answers at most: of the level where there are any, else of all. */
export function getChoicesForLevel({ choices }: UserTurn, level = CALL_LEVEL): CallDemoLine[] {
  const wanted = choices.filter((choice) => choice.level === level)
  return (wanted.length > 0 ? wanted : choices).slice(0, 2)
}

export const countUserTurns = ({ turns }: CallDemoScript) =>
  turns.filter((turn) => !isCharacterTurn(turn)).length
