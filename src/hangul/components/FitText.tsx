import { Text, type TextProps } from 'react-native'

export type FitTextProps = Omit<TextProps, 'adjustsFontSizeToFit' | 'minimumFontScale'> & {
  /** Smallest share of the font size that the text may shrink to. */
  minScale: number
}

/** Text that gets smaller before it is cut off; one line unless told otherwise. */
export function FitText({ minScale, numberOfLines = 1, ...rest }: FitTextProps) {
  return <Text {...rest} numberOfLines={numberOfLines} adjustsFontSizeToFit minimumFontScale={minScale} />
}
