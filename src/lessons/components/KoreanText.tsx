import { Platform } from 'react-native'
import { AppText, type AppTextProps } from '@/ui/AppText'
import { wholeWords } from '@/ui/tokens'

const WORD_JOINER = '\u2060'

/** Korean with line breaks between its words only; by itself a phone breaks after any syllable. */
export function KoreanText({ children, style, ...rest }: AppTextProps & { children: string }) {
  const isAndroid = Platform.OS === 'android'
  return (
    <AppText
      {...rest}
      accessibilityLabel={isAndroid ? children : undefined}
      lineBreakStrategyIOS="hangul-word"
      style={[wholeWords, style]}
    >
      {isAndroid ? children.replace(/([가-힣])(?=\S)/g, `$1${WORD_JOINER}`) : children}
    </AppText>
  )
}
