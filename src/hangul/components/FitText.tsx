import { Text } from 'react-native'
import { koreanVoice } from '@/ui/koreanVoice'
import type { FitTextProps } from './fitTextProps'

/** Text for a place of fixed size: it gets smaller before it is cut off. One line unless told otherwise. */
export function FitText({ minScale, numberOfLines = 1, ...rest }: FitTextProps) {
  return (
    <Text
      {...koreanVoice(rest.children)}
      {...rest}
      numberOfLines={numberOfLines}
      allowFontScaling={false}
      adjustsFontSizeToFit
      minimumFontScale={minScale}
    />
  )
}
