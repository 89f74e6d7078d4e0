import { act, fireEvent, render as renderBare, screen } from '@testing-library/react'
import type { ReactElement } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { i18n, loadTexts } from '@/core/i18n'
import type { HangulTypingItem } from '@/core/records/lesson'
import fr from '@/locales/fr'
import { keySound } from '@/platform/keySound'
import type { createFakeKeySound } from '@/platform/keySound/fake'
import { HangulTypingRenderer } from './HangulTypingExercise'
import { buildHangulTypingInputSequence } from './hangulTypingEngine'

jest.mock('@/platform/keySound', () => ({
  keySound: jest.requireActual('@/platform/keySound/fake').createFakeKeySound(),
}))
const sounds = keySound as ReturnType<typeof createFakeKeySound>
beforeEach(() => {
  sounds.played.length = 0
})

const metrics = {
  frame: { x: 0, y: 0, width: 393, height: 852 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
}
const render = (exercise: ReactElement) =>
  renderBare(exercise, {
    wrapper: ({ children }) => <SafeAreaProvider initialMetrics={metrics}>{children}</SafeAreaProvider>,
  })

const card = (targetText: string, more: Partial<HangulTypingItem> = {}): HangulTypingItem => ({
  screenType: 'Hangul_typing',
  targetText,
  inputSequence: buildHangulTypingInputSequence(targetText),
  answer: 'completed',
  ...more,
})

const keyOf = (name: string) =>
  screen.queryByTestId(`hangul-typing-key-${name}-active`) ?? screen.getByTestId(`hangul-typing-key-${name}`)
const press = (name: string) => fireEvent.click(keyOf(name))
const text = (id: string) => screen.queryByTestId(`hangul-typing-${id}`)?.textContent ?? ''
const litKeys = () =>
  screen.queryAllByTestId(/^hangul-typing-key-[^-]+-active$/).map((key) => key.getAttribute('aria-label'))

test('shows the romanization of finished syllables and reports completion once', () => {
  const calls: string[] = []
  render(
    <HangulTypingRenderer
      item={card('감사합니다', { romanization: 'gamsahamnida' })}
      showResult={false}
      onAnswerSelect={(answer) => calls.push(answer)}
      onSubmit={() => calls.push('submit')}
    />,
  )
  const seen = [...'ㄱㅏㅁㅅㅏㅎㅏㅂㄴㅣㄷㅏ'].map((key) => {
    expect(litKeys()).toEqual([key])
    press(key)
    return text('display-romanization')
  })
  expect(seen).toEqual([
    ...['', '', 'gam', 'gam', 'gam sa', 'gam', 'gam sa', 'gam sa ham', 'gam sa ham'],
    ...['gam sa ham ni', 'gam sa ham', 'gam sa ham ni da'],
  ])
  expect(calls).toEqual(['completed', 'submit'])
  expect(screen.queryByTestId('hangul-typing-keyboard-sheet')).toBeNull()
})

test('shift steps, a shift of the learner’s own, and wrong keys', () => {
  const { unmount } = render(<HangulTypingRenderer item={card('까가')} showResult={false} />)
  expect(litKeys()).toEqual(['shift'])
  press('ㄱ')
  expect(text('error-key')).toBe('ㄱ')
  press('shift')
  expect(text('error-key')).toBe('')
  expect(litKeys()).toEqual(['ㄱ', 'shift'])
  expect(text('key-label-ㄱ-active')).toBe('ㄲ')
  expect(text('next-key-pronunciation')).toBe('ssang giyuk')
  press('backspace')
  expect(litKeys()).toEqual(['shift'])
  for (const key of ['shift', 'ㄱ', 'ㅏ']) press(key)

  press('shift')
  expect(litKeys()).toEqual(['shift'])
  expect(text('error-key')).toBe('')
  press('ㄱ')
  expect(text('display')).toBe('깍')
  expect(text('key-label-ㄱ')).toBe('ㄱ')

  expect(sounds.played).toEqual(['wrong', 'chime', 'chime', 'chime', 'chime', 'chime'])
  expect(sounds.openCount).toBe(1)
  unmount()
  expect(sounds.openCount).toBe(0)
})

test('keeps its progress until another card comes', () => {
  const { rerender } = render(<HangulTypingRenderer item={card('나')} showResult={false} />)
  press('ㄴ')
  rerender(<HangulTypingRenderer item={card('나')} showResult={false} />)
  expect(text('display')).toBe('ㄴ')
  rerender(<HangulTypingRenderer item={card('나', { segmentIndex: 1 })} showResult={false} />)
  expect(text('display')).toBe('')
  press('ㄴ')
  rerender(<HangulTypingRenderer item={card('나', { segmentIndex: 1 })} showResult />)
  expect(screen.queryByTestId('hangul-typing-keyboard-dismissed')).not.toBeNull()
})

test('the gap between two words has one name, in the learner’s language', async () => {
  await loadTexts('fr', async () => ({ default: fr }))
  await act(() => i18n.changeLanguage('fr'))
  render(<HangulTypingRenderer item={card('네 네')} showResult={false} />)
  press('space')
  expect(text('error-key')).toBe('espace')
  for (const key of 'ㄴㅔ') press(key)
  expect(litKeys()).toEqual(['espace'])
  expect(text('next-key-preview-slot')).toBe('espace')
  await act(() => i18n.changeLanguage('en'))
})
