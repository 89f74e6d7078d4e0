import { Platform, Text, type TextProps, type TextStyle } from 'react-native'
import { type SemanticColor, semanticColors } from './semanticColors'
import { type FontWeightName, fonts, type TextVariant, typeScale } from './tokens'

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
        light: { fontWeight: '300' },
        medium: { fontWeight: '500' },
        semibold: { fontWeight: '600' },
        bold: { fontWeight: '700' },
      }
    : {}

/**
 * Text in the app's type scale. Size, weight and colour come from the properties or from `style`;
 * class names are for its place among its neighbours.
 */
export function AppText({ variant = 'body', weight, color = 'ink', center, style, ...rest }: AppTextProps) {
  const { fontSize, lineHeight, weight: ownWeight } = typeScale[variant]
  return (
    <Text
      {...rest}
      style={[
        { fontSize, lineHeight, fontFamily: fonts[weight ?? ownWeight], color: semanticColors[color] },
        systemWeights[weight ?? ownWeight],
        center && { textAlign: 'center' },
        style,
      ]}
    />
  )
}
