import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { fonts, spacing } from '@/ui/tokens'
import { getOptionVisualState } from '../model/optionVisualState'
import { AnswerOption } from './AnswerOption'

type AnswerListProps = {
  options: readonly { text: string; romanization?: string }[]
  answer: string
  selectedAnswer: string | null
  showResult: boolean
  showRoman: boolean
  onAnswerSelect: (text: string) => void
}

/** Words or sentences to choose from, one below the other. */
export function AnswerList({
  options,
  answer,
  selectedAnswer,
  showResult,
  showRoman,
  onAnswerSelect,
}: AnswerListProps) {
  return (
    <View role="radiogroup" style={styles.list}>
      {options.map(({ text, romanization }, place) => (
        <AnswerOption
          key={place}
          place={place}
          label={text}
          visualState={getOptionVisualState({ answer, option: text, selectedAnswer, showResult })}
          disabled={showResult}
          onPress={() => onAnswerSelect(text)}
          faceStyle={styles.face}
        >
          {showRoman && !!romanization && (
            <AppText variant="caption" weight="regular" color="inkSoft" center numberOfLines={2}>
              {romanization}
            </AppText>
          )}
          <AppText center numberOfLines={2} style={styles.text}>
            {text}
          </AppText>
        </AnswerOption>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { gap: 10 },
  face: { minHeight: 62, paddingHorizontal: spacing.lg, paddingVertical: 6 },
  text: { fontFamily: fonts.semibold, fontSize: 19, lineHeight: 27 },
})
