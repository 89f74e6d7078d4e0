import type { TextProps } from 'react-native'

export type FitTextProps = Omit<TextProps, 'adjustsFontSizeToFit' | 'minimumFontScale'> & {
  /** Smallest share of the font size that the text may shrink to. */
  minScale: number
}
