/** What clings to the character before it: accents, variation selectors, skin tones, keycaps, tags. */
const MARKS = '[\\u0300-\\u036f\\ufe00-\\ufe0f\\u20e3\\u{1f3fb}-\\u{1f3ff}\\u{e0020}-\\u{e007f}]*'
const FLAG = '[\\u{1f1e6}-\\u{1f1ff}]{2}'
const CHARACTER = new RegExp(`${FLAG}|[^]${MARKS}(?:\\u200d[^]${MARKS})*`, 'gu')

/** A text in the pieces that a reader sees as one character each. The phones' script engine has no segmenter. */
export const splitCharacters = (text: string): string[] => text.match(CHARACTER) ?? []
