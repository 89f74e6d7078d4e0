import { Platform, type TextStyle, type ViewStyle } from 'react-native'
import { semanticColors } from './semanticColors'

/** Distances in points. Screens keep `screen` free at their sides. */
export const spacing = { xs: 4, sm: 8, md: 12, lg: 16, screen: 20, xl: 24, xxl: 32, huge: 48 } as const

export const radius = { sm: 8, md: 12, lg: 16, xl: 20, sheet: 28, full: 999 } as const

/** What is read or answered keeps a phone's width on an unfolded one, so that everything stays in view and reach. */
export const column = { width: '100%', maxWidth: 480, alignSelf: 'center' } as const satisfies ViewStyle

/** Smallest side of anything that can be pressed. */
export const touchTarget = 44

/** The ring that shows a keyboard's place stands 5 points out. What is cut at its own edge has it within. */
export const ringWithin = { outlineOffset: -3 } as const satisfies ViewStyle

/** A row of cards that scrolls sideways cuts above and below them: `row` and `content` leave the ring its room there. */
export const ringRoom = {
  row: { marginVertical: -5 },
  content: { paddingVertical: 5 },
} as const satisfies Record<string, ViewStyle>

/** Height of the tab bar above the bottom inset. */
export const tabBarHeight = 80

/** "Latin" is declared beside the faces: a browser draws with it until it has fetched them. */
const face = (name: string) => (Platform.OS === 'web' ? `${name}, Latin` : name)

export const fonts = {
  regular: face('Poppins-Regular'),
  medium: face('Poppins-Medium'),
  semibold: face('Poppins-SemiBold'),
  bold: face('Poppins-Bold'),
}

export type FontWeightName = keyof typeof fonts

/** Line heights leave room for stacked Hangul syllables. */
export const typeScale = {
  display: { fontSize: 32, lineHeight: 42, weight: 'bold' },
  title: { fontSize: 24, lineHeight: 34, weight: 'bold' },
  heading: { fontSize: 19, lineHeight: 28, weight: 'semibold' },
  body: { fontSize: 16, lineHeight: 25, weight: 'regular' },
  label: { fontSize: 14, lineHeight: 21, weight: 'medium' },
  caption: { fontSize: 12, lineHeight: 18, weight: 'medium' },
} as const satisfies Record<string, { fontSize: number; lineHeight: number; weight: FontWeightName }>

/** Korean is broken between words, not between syllables. iOS is told so by `lineBreakStrategyIOS`. */
export const wholeWords = (Platform.OS === 'web' ? { wordBreak: 'keep-all' } : {}) as TextStyle

export type TextVariant = keyof typeof typeScale

export const shadow = {
  card: { boxShadow: '0 2px 10px rgba(45, 31, 31, 0.07)' },
  raised: { boxShadow: '0 8px 28px rgba(45, 31, 31, 0.14)' },
  sheet: { boxShadow: '0 -6px 32px rgba(45, 31, 31, 0.16)' },
} as const satisfies Record<string, ViewStyle>

/** Durations in milliseconds. */
export const motion = { press: 90, quick: 160, sheet: 260, sheetOut: 220, fade: 300 } as const

export const outline = { borderWidth: 1.5, borderColor: semanticColors.line } as const satisfies ViewStyle
