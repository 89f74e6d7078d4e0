import Svg, { Circle, Path, Rect } from 'react-native-svg'
import { semanticColors } from '@/ui/semanticColors'

const { point, yellowCaution, greenSuccess, white, night } = semanticColors

/** A character above their messages, or scenes that follow each other. */
export function OptionVisual({ type }: { type: 'character' | 'story' }) {
  return (
    <Svg width={68} height={68} viewBox="0 0 68 68" aria-hidden>
      <Rect width={68} height={68} rx={16} fill={night} />
      {type === 'character' ? (
        <>
          <Circle cx={34} cy={21} r={12} fill={point} />
          <Circle cx={30} cy={19} r={1.5} fill={night} />
          <Circle cx={38} cy={19} r={1.5} fill={night} />
          <Path
            d="M29.5 24 Q34 28.5 38.5 24"
            fill="none"
            stroke={night}
            strokeWidth={1.6}
            strokeLinecap="round"
          />
          <Rect x={11} y={38} width={40} height={9} rx={4.5} fill={white} />
          <Rect x={33} y={50} width={24} height={9} rx={4.5} fill={point} />
        </>
      ) : (
        <>
          <Path d="M21 24 H47" stroke={white} strokeWidth={2} />
          {[point, yellowCaution, greenSuccess].map((fill, place) => (
            <Rect key={fill} x={8 + place * 19} y={14} width={14} height={20} rx={4} fill={fill} />
          ))}
          <Rect x={12} y={43} width={44} height={11} rx={5.5} fill={white} />
        </>
      )}
    </Svg>
  )
}
