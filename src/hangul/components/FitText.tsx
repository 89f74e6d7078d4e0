import { Text } from 'react-native'
import { koreanVoice } from '@/ui/koreanVoice'
import type { FitTextProps } from './fitTextProps'

/** Text that gets smaller before it is cut off; one line unless told otherwise. */
export function FitText({ minScale, numberOfLines = 1, ...rest }: FitTextProps) {
  return (
    <Text
      {...koreanVoice(rest.children)}
      {...rest}
      numberOfLines={numberOfLines}
      adjustsFontSizeToFit
      minimumFontScale={minScale}
    />
  )
}
