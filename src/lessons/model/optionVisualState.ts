export type OptionVisualState = 'idle' | 'selected' | 'correct' | 'incorrect'

type OptionChoice = {
  /** The answer that is right. */
  answer: string
  /** What the option stands for when it is chosen. */
  option: string
  selectedAnswer: string | null
  showResult: boolean
}

/** After the verdict the right option shows itself, whatever was chosen. */
export function getOptionVisualState(choice: OptionChoice): OptionVisualState {
  const { answer, option, selectedAnswer, showResult } = choice
  const isSelected = option === selectedAnswer
  if (!showResult) return isSelected ? 'selected' : 'idle'
  if (option === answer) return 'correct'
  return isSelected ? 'incorrect' : 'idle'
}
