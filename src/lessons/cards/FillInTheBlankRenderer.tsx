import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { getTranslated } from '@/core/contentTranslation'
import { AppText } from '@/ui/AppText'
import { semanticColors } from '@/ui/semanticColors'
import { spacing } from '@/ui/tokens'
import { AnswerList } from '../components/AnswerList'
import { BlankedText } from '../components/BlankedText'
import { QuizCard } from '../components/QuizCard'
import type { LessonCardProps } from './cardContract'

const fillingColors = {
  open: semanticColors.ink,
  correct: semanticColors.greenDeep,
  incorrect: semanticColors.pointDeep,
}

/** Find the word that is missing from a sentence. */
export function FillInTheBlankRenderer(props: LessonCardProps<'Fill_in_the_blank'>) {
  const { item, selectedAnswer, showResult, isCorrect, showRoman } = props
  const { t } = useTranslation('lessons')
  const options = item.options ?? []
  const chosen = options.find(({ word }) => word === selectedAnswer)
  const color = fillingColors[showResult ? (isCorrect ? 'correct' : 'incorrect') : 'open']
  return (
    <QuizCard
      instruction={t('renderers.fillInTheBlank.instruction')}
      prompt={
        <View style={styles.prompt}>
          {showRoman && !!item.sentenceRomanization && (
            <BlankedText
              variant="romanization"
              text={item.sentenceRomanization}
              filling={selectedAnswer === null ? null : (chosen?.romanization ?? '')}
              color={color}
            />
          )}
          <BlankedText variant="sentence" text={item.sentence} filling={selectedAnswer} color={color} />
          <AppText color="inkSoft" center style={styles.translation}>
            {getTranslated(item.translation, item.translation_i18n)}
          </AppText>
        </View>
      }
    >
      <AnswerList
        {...props}
        answer={item.answer}
        options={options.map(({ word, romanization }) => ({ text: word, romanization }))}
      />
    </QuizCard>
  )
}

const styles = StyleSheet.create({
  prompt: { paddingTop: spacing.sm },
  translation: { marginTop: spacing.md },
})
