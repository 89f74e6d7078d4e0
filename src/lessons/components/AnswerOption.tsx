import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { MovingView } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { motion, radius } from '@/ui/tokens'
import { webTransition } from '@/ui/webMotion'
import type { OptionVisualState } from '../model/optionVisualState'
import { jump, rise, shakes } from './cardMotion'
import { VerdictBadge } from './VerdictBadge'

type AnswerOptionProps = {
  /** What a screen reader says. */
  label: string
  visualState: OptionVisualState
  /** The verdict is shown: nothing can be chosen any more. */
  disabled: boolean
  onPress: () => void
  /** Its place among the options; they come in one after the other. */
  place: number
  /** Size and place among its neighbours. */
  style?: StyleProp<ViewStyle>
  /** Lays out what is on it. */
  faceStyle?: StyleProp<ViewStyle>
  testID?: string
  children: ReactNode
}

export const optionLooks = {
  idle: { face: semanticColors.white, line: semanticColors.line, edge: semanticColors.lineStrong },
  selected: { face: semanticColors.yellowSoft, line: semanticColors.yellowCaution, edge: '#D98A16' },
  correct: {
    face: semanticColors.greenSoft,
    line: semanticColors.greenSuccess,
    edge: semanticColors.greenDeep,
  },
  incorrect: { face: semanticColors.pointSoft, line: semanticColors.point, edge: semanticColors.pointDeep },
} as const satisfies Record<OptionVisualState, object>

const verdictMotions = { idle: undefined, selected: undefined, correct: jump, incorrect: shakes[0] }

/** An answer to choose: a tile that sinks at touch-down and shows in the end whether it was right. */
export function AnswerOption({
  label,
  visualState,
  disabled,
  onPress,
  place,
  style,
  faceStyle,
  testID,
  children,
}: AnswerOptionProps) {
  const { t } = useTranslation('lessons')
  const { face, line, edge } = optionLooks[visualState]
  const isJudged = visualState === 'correct' || visualState === 'incorrect'
  return (
    <MovingView style={[style, verdictMotions[visualState] ?? rise(place)]}>
      <Pressable
        role="radio"
        aria-label={isJudged ? `${label}, ${t(`answer.${visualState}`)}` : label}
        aria-checked={visualState === 'selected'}
        disabled={disabled}
        onPress={onPress}
        style={styles.target}
        testID={testID}
      >
        {({ pressed }) => (
          <View
            style={[
              styles.edge,
              { backgroundColor: edge },
              pressed ? styles.sunk : styles.raised,
              disabled && !isJudged && styles.over,
            ]}
          >
            <View style={[styles.face, { backgroundColor: face, borderColor: line }, faceStyle]}>
              {children}
            </View>
          </View>
        )}
      </Pressable>
      {isJudged && <VerdictBadge isCorrect={visualState === 'correct'} />}
    </MovingView>
  )
}

const EDGE = 4

const styles = StyleSheet.create({
  target: { flexGrow: 1 },
  edge: { flexGrow: 1, borderRadius: radius.lg, ...webTransition('opacity', motion.quick) },
  raised: { paddingBottom: EDGE },
  sunk: { marginTop: EDGE },
  over: { opacity: 0.5 },
  face: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: radius.lg,
    ...webTransition('background-color, border-color', motion.press),
  },
})
