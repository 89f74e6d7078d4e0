import { Platform } from 'react-native'

const WORD_JOINER = '\u2060'

/** What `wholeWords` does elsewhere, Android needs in the text itself. */
export const joinSyllables = (text: string) =>
  Platform.OS === 'android' ? text.replace(/([가-힣])(?=\S)/g, `$1${WORD_JOINER}`) : text
