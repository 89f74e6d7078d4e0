import { render, screen } from '@testing-library/react'
import '@/core/i18n'
import { persistLearningShowRoman } from '@/core/learningPlaybackSettings'
import { DemoLines } from './DemoLines'

const line = { ko: '잘 들려요?', ro: 'jal deul-lyeo-yo', en: 'Can you hear me?' }

test.each([true, false])('a call shows romanization as the learner has set it: %s', (isOn) => {
  persistLearningShowRoman(isOn)
  render(<DemoLines line={line as never}>{null}</DemoLines>)
  expect(screen.queryByText('jal deul-lyeo-yo') !== null).toBe(isOn)
})
