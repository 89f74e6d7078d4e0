import { seededShuffle } from '@/core/seededShuffle'

/** Chips are put in place: all words of a reply, or the one that a sentence lacks. A wrong try ends in the answer. */
export type WordExercise = {
  chips: string[]
  answer: string[]
  /** Places in `chips`, in the order they were picked. */
  picked: number[]
  /** "revealed": the answer was filled in after a wrong try. */
  verdict: 'open' | 'right' | 'wrong' | 'revealed'
  secondsLeft: number
  isPaused: boolean
}

export type WordExerciseEvent =
  | { type: 'toggle'; chip: number }
  /** One chip is the whole answer, and is judged at once. */
  | { type: 'choose'; chip: number }
  | { type: 'clear' }
  | { type: 'check' }
  | { type: 'tick' }
  | { type: 'togglePause' }

const REVEAL_SECONDS = 3
const UNJUDGED = { verdict: 'open', secondsLeft: REVEAL_SECONDS, isPaused: false } as const

export const startExercise = (chips: string[], answer: string[]): WordExercise => ({
  chips,
  answer,
  picked: [],
  ...UNJUDGED,
})

const wordsOf = (sentence: string) => sentence.trim().split(/\s+/)

/** By word; nothing for a line that is romanized in other pieces. */
export function romanizationOfWords(line: { ko: string; romanization?: string }): Record<string, string> {
  const words = wordsOf(line.ko)
  const romans = wordsOf(line.romanization ?? '')
  return words.length === romans.length
    ? Object.fromEntries(words.map((word, place) => [word, romans[place]!]))
    : {}
}

/** The chips never lie in the right order. */
export function startWriting(sentence: string, seed: string): WordExercise {
  const words = wordsOf(sentence)
  const chips = seededShuffle(words, seed)
  return startExercise(chips.join(' ') === words.join(' ') ? [...chips.slice(1), chips[0]!] : chips, words)
}

export const pickedWords = ({ chips, picked }: WordExercise) => picked.map((chip) => chips[chip]!)

export const isRight = (exercise: WordExercise) =>
  pickedWords(exercise).join(' ') === exercise.answer.join(' ')

export const isSettled = ({ verdict }: WordExercise) => verdict === 'right' || verdict === 'revealed'

function rightChips({ chips, answer }: WordExercise): number[] {
  const picked: number[] = []
  for (const word of answer) picked.push(chips.findIndex((chip, at) => chip === word && !picked.includes(at)))
  return picked
}

const judge = (state: WordExercise): WordExercise => ({
  ...state,
  ...UNJUDGED,
  verdict: isRight(state) ? 'right' : 'wrong',
})

export function stepExercise(state: WordExercise, event: WordExerciseEvent): WordExercise {
  if (isSettled(state)) return state
  switch (event.type) {
    case 'toggle': {
      const others = state.picked.filter((chip) => chip !== event.chip)
      const picked = others.length < state.picked.length ? others : [...others, event.chip]
      return { ...state, ...UNJUDGED, picked }
    }
    case 'choose':
      return judge({ ...state, picked: [event.chip] })
    case 'clear':
      return { ...state, ...UNJUDGED, picked: [] }
    case 'check':
      return state.verdict === 'open' && state.picked.length === state.answer.length ? judge(state) : state
    case 'tick':
      if (state.verdict !== 'wrong' || state.isPaused) return state
      if (state.secondsLeft > 1) return { ...state, secondsLeft: state.secondsLeft - 1 }
      return { ...state, verdict: 'revealed', picked: rightChips(state) }
    case 'togglePause':
      return { ...state, isPaused: !state.isPaused }
  }
}
