import { act, renderHook } from '@testing-library/react'
import type { Room } from '../model/room'
import { useTranslationHelp } from './useTranslationHelp'

const mockAnswers: Record<string, (reply: object) => void> = {}
jest.mock('../services/chatFunctions', () => ({
  translateDialog: (_: string, words: string) =>
    new Promise((resolve) => {
      mockAnswers[words] = resolve
    }),
}))

test('a translation that comes late stands for its own words only, and the button works meanwhile', async () => {
  const setError = jest.fn()
  const { result, rerender } = renderHook((draft) => useTranslationHelp({} as Room, draft, setError), {
    initialProps: 'coffee',
  })
  const translate = () => act(async () => void result.current.translate())
  const come = (words: string, ko: string) => act(async () => mockAnswers[words]?.({ ko }))
  await translate()
  rerender('coffee please')
  await translate()
  await come('coffee', '커피')
  expect(result.current).toMatchObject({ reply: undefined, isTranslating: true })
  await come('coffee please', '커피 주세요')
  expect(result.current).toMatchObject({ reply: { ko: '커피 주세요' }, isTranslating: false })
})
