import { Platform, Text, type TextProps, type TextStyle } from 'react-native'
import { koreanVoice } from './koreanVoice'
import { type SemanticColor, semanticColors } from './semanticColors'
import { useLimitedText } from './textSize'
import { type FontWeightName, fonts, type TextVariant, typeScale, wholeWords } from './tokens'

export interface AppTextProps extends TextProps {
  variant?: TextVariant
  weight?: FontWeightName
  color?: SemanticColor
  center?: boolean
}

/** What Poppins lacks, a browser draws with a system font, which needs to be told its weight. */
const systemWeights: Partial<Record<FontWeightName, TextStyle>> =
  Platform.OS === 'web'
    ? {
        medium: { fontWeight: '500' },
        semibold: { fontWeight: '600' },
        bold: { fontWeight: '700' },
      }
    : {}

/** Korean breaks between words. Japanese and Chinese, which have no blanks, must break anywhere. */
const hasKoreanWords = (text: unknown) =>
  typeof text === 'string' && /[가-힣]/.test(text) && !/[\u3040-\u9fff]/.test(text)

/** Text in the app's type scale. Size, weight and colour come from the properties or from `style`. */
export function AppText({ variant = 'body', weight, color = 'ink', center, style, ...rest }: AppTextProps) {
  const { fontSize, lineHeight, weight: ownWeight } = typeScale[variant]
  const limited = useLimitedText(
    [
      { fontSize, lineHeight, fontFamily: fonts[weight ?? ownWeight], color: semanticColors[color] },
      systemWeights[weight ?? ownWeight],
      hasKoreanWords(rest.children) && wholeWords,
      center && { textAlign: 'center' },
      style,
    ],
    rest.allowFontScaling === false ? 1 : (rest.maxFontSizeMultiplier ?? undefined),
  )
  return <Text lineBreakStrategyIOS="hangul-word" {...koreanVoice(rest.children)} {...rest} {...limited} />
}
