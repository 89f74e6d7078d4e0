import { Platform } from 'react-native'
import { AppText, type AppTextProps } from '@/ui/AppText'
import { joinSyllables } from '@/ui/joinSyllables'
import { wholeWords } from '@/ui/tokens'

/** Korean with line breaks between its words only. */
export function KoreanText({ children, style, ...rest }: AppTextProps & { children: string }) {
  return (
    <AppText
      {...rest}
      accessibilityLabel={Platform.OS === 'android' ? children : undefined}
      lineBreakStrategyIOS="hangul-word"
      style={[wholeWords, style]}
    >
      {joinSyllables(children)}
    </AppText>
  )
}
