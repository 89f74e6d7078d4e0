import {
  applyHangulTypingKey,
  buildHangulTypingInputSequence,
  buildHangulTypingRomanizationParts,
  canBuildHangulTypingInputSequence,
  composeHangulTypingOutput,
  createHangulTypingState,
  HANGUL_TYPING_KEYBOARD_ROWS,
} from './hangulTypingEngine'

const keysOf = (text: string) => buildHangulTypingInputSequence(text).map((step) => step.key)

function typeAll(text: string) {
  let state = createHangulTypingState(buildHangulTypingInputSequence(text))
  const shown = [state.displayText]
  while (state.nextKey) {
    state = applyHangulTypingKey(state, state.nextKey)
    shown.push(state.displayText)
  }
  return { state, shown }
}

describe('key sequences', () => {
  test.each([
    ['감사합니다', 'ㄱ ㅏ ㅁ ㅅ ㅏ ㅎ ㅏ ㅂ ㄴ ㅣ ㄷ ㅏ'],
    ['까', 'shift ㄱ ㅏ'],
    ['예', 'ㅇ shift ㅔ'],
    ['괜찮아요', 'ㄱ ㅗ ㅐ ㄴ ㅊ ㅏ ㄴ ㅎ ㅇ ㅏ ㅇ ㅛ'],
    ['안녕 하세요', 'ㅇ ㅏ ㄴ ㄴ ㅕ ㅇ space ㅎ ㅏ ㅅ ㅔ ㅇ ㅛ'],
    [' 네  ', 'space ㄴ ㅔ space space'],
    ['', ''],
  ])('%s is typed as %s', (text, keys) => {
    expect(keysOf(text).join(' ')).toBe(keys)
  })

  test.each(['안녕!', 'ㄱ', 'a', '네\t', '네\u00a0', '𝄞'])('%j cannot be typed', (text) => {
    expect(canBuildHangulTypingInputSequence(text)).toBe(false)
    expect(() => buildHangulTypingInputSequence(text)).toThrow(
      `Unsupported Hangul typing character: ${[...text].at(-1)}`,
    )
  })

  test('every syllable is typed with keys of the keyboard and ends as itself, also between others', () => {
    const keys = new Set(HANGUL_TYPING_KEYBOARD_ROWS.flat())
    const wrong: string[] = []
    for (let code = 0xac00; code <= 0xd7a3; code += 1) {
      const text = `${String.fromCharCode(code)}아${String.fromCharCode(code)}`
      const sequence = buildHangulTypingInputSequence(text)
      const output: string[] = []
      for (const step of sequence) {
        if (step.replacePreviousOutput) output.pop()
        if (step.outputJamo) output.push(step.outputJamo)
      }
      if (composeHangulTypingOutput(output) !== text || !sequence.every((step) => keys.has(step.key)))
        wrong.push(text)
    }
    expect(wrong).toEqual([])
  })
})

describe('typing', () => {
  test.each([
    ['와', ['', 'ㅇ', '오', '와']],
    ['닭', ['', 'ㄷ', '다', '달', '닭']],
    ['아니', ['', 'ㅇ', '아', '안', '아니']],
    ['아빠', ['', 'ㅇ', '아', '아', '아ㅃ', '아빠']],
    ['아까', ['', 'ㅇ', '아', '아', '앆', '아까']],
  ])('%s appears step by step', (text, expected) => {
    const { state, shown } = typeAll(text)
    expect(shown).toEqual(expected)
    expect(state).toMatchObject({ isComplete: true, nextKey: null, displayText: text })
  })

  test('a compound final before a vowel is left alone', () => {
    expect(composeHangulTypingOutput(['ㄷ', 'ㅏ', 'ㄺ', 'ㅏ'])).toBe('다ㄺㅏ')
  })

  test('a wrong key is only remembered; backspace takes back one step at a time', () => {
    const press = (keys: string[]) =>
      keys.reduce(applyHangulTypingKey, createHangulTypingState(buildHangulTypingInputSequence('와까')))

    expect(press(['ㅇ', 'shift'])).toMatchObject({ errorKey: 'shift', displayText: 'ㅇ', cursorIndex: 1 })
    expect(press(['ㅇ', 'shift', 'ㅗ']).errorKey).toBeNull()
    expect(press(['ㅇ', 'ㅗ', 'ㅏ', 'backspace'])).toMatchObject({ displayText: '오', nextKey: 'ㅏ' })
    expect(press(['ㅇ', 'ㅗ', 'ㅏ', 'shift', 'ㄱ', 'backspace', 'backspace']).nextKey).toBe('shift')
    expect(press(['ㄴ', 'backspace'])).toMatchObject({ errorKey: null, cursorIndex: 0 })
  })

  test('a complete state takes no more keys', () => {
    const { state } = typeAll('네')
    expect(applyHangulTypingKey(state, 'backspace')).toBe(state)
    expect(createHangulTypingState([]).isComplete).toBe(true)
  })
})

test.each([
  ['감사합니다', 'gamsahamnida', 'gam sa ham ni da'],
  ['감사합니다', 'gam-sa-ham-ni-da', 'gam sa ham ni da'],
  ['안녕하세요', 'Annyeong Haseyo', 'an nyeong ha se yo'],
  ['안녕', 'An-Nyeong', 'An Nyeong'],
  ['안녕', 'annyeong?', 'an nyeong'],
  ['한국어', 'hangugeo', 'han gu geo'],
  ['읽어요', 'ilgeoyo', 'i lgeo yo'],
  ['학년', 'hangnyeon', 'hang nyeon'],
  ['입니다', 'imnida', 'im ni da'],
  ['괜찮아요', 'gwaenchanayo', 'gwaen chan a yo'],
  ['있어요', 'isseoyo', 'i sseo yo'],
  ['좋아요', 'johayo', 'jo ha yo'],
  ['네', 'Ne.', 'Ne.'],
  ['같이', 'gachi', null],
  ['맛있어요', 'masisseoyo', null],
  ['없어요', 'eopseoyo', null],
  ['좋아요', 'joayo', null],
  ['신라', 'silla', null],
  ['안녕!', 'annyeong', null],
  ['사과', '', null],
  ['사과', undefined, null],
  ['  ', 'a', null],
])('romanization of %s cut from %j', (target, romanization, parts) => {
  expect(buildHangulTypingRomanizationParts(target, romanization)).toEqual(parts ? parts.split(' ') : null)
})
