import Svg, { Circle, Path } from 'react-native-svg'
import { semanticColors } from '@/ui/semanticColors'
import type { ChatExitSurveyRating } from '../types'

const FACES: Record<ChatExitSurveyRating, { skin: string; mouth: string }> = {
  frown: { skin: '#FFB4AE', mouth: 'M19 40 Q28 31 37 40' },
  meh: { skin: '#FFDF8E', mouth: 'M20 37 H36' },
  smile: { skin: '#9BE6C6', mouth: 'M17 33 Q28 45 39 33' },
}

/** Drawn like the cast: a dark outline around a flat colour. */
export function RatingFace({ rating }: { rating: ChatExitSurveyRating }) {
  const { skin, mouth } = FACES[rating]
  const { ink } = semanticColors
  return (
    <Svg width={56} height={56} viewBox="0 0 56 56" aria-hidden>
      <Circle cx={28} cy={28} r={25.5} fill={skin} stroke={ink} strokeWidth={2.5} />
      <Circle cx={20} cy={23} r={2.8} fill={ink} />
      <Circle cx={36} cy={23} r={2.8} fill={ink} />
      <Path d={mouth} fill="none" stroke={ink} strokeWidth={2.5} strokeLinecap="round" />
    </Svg>
  )
}
