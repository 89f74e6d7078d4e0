import { createContext, useContext } from 'react'
import { Platform, type StyleProp, StyleSheet, type TextStyle } from 'react-native'

/** Texts follow the phone's text size so far. Larger ones would push each other off a small screen. */
export const largestText = 1.3

/** How much larger than usual the phone's owner wants texts to be. */
export const PhoneTextSize = createContext(1)

/**
 * The properties with which a text in this style grows no further than `limit`. Android holds back its letters alone,
 * and would still draw the lines further apart, so there both get their size here.
 */
export function useLimitedText(style: StyleProp<TextStyle>, limit = largestText) {
  const wanted = useContext(PhoneTextSize)
  if (Platform.OS !== 'android' || wanted <= limit) return { maxFontSizeMultiplier: limit, style }
  const { fontSize = 14, lineHeight, ...others } = StyleSheet.flatten(style) ?? {}
  const enlarged = { ...others, fontSize: fontSize * limit, lineHeight: lineHeight && lineHeight * limit }
  return { allowFontScaling: false, style: enlarged }
}
