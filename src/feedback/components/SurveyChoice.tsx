import { StyleSheet } from 'react-native'
import { PressableScale, type PressableScaleProps } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { outline, radius } from '@/ui/tokens'

export type SurveyChoiceProps = PressableScaleProps & {
  selected: boolean
  /** Chosen, it takes the accent itself instead of its tint. */
  fills?: boolean
}

/** One answer among several. */
export function SurveyChoice({ selected, fills, style, ...rest }: SurveyChoiceProps) {
  return (
    <PressableScale
      accessibilityRole="radio"
      aria-checked={selected}
      pressedScale={0.985}
      {...rest}
      style={[styles.choice, selected && styles.selected, selected && fills && styles.filled, style]}
    />
  )
}

const styles = StyleSheet.create({
  choice: { ...outline, borderRadius: radius.lg, backgroundColor: semanticColors.white },
  selected: { borderColor: semanticColors.point, backgroundColor: semanticColors.pointSoft },
  filled: { backgroundColor: semanticColors.point },
})
