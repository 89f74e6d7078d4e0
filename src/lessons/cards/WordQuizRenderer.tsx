import { useTranslation } from 'react-i18next'
import { getTranslated } from '@/core/contentTranslation'
import { QuizCard } from '../components/QuizCard'
import { SmallLine, WordOptions } from '../components/WordOptions'
import type { LessonCardProps } from './cardContract'

/** Read a meaning and find the Korean word for it. */
export function WordQuizRenderer(props: LessonCardProps<'Word_quiz'>) {
  const { item, compact, showRoman } = props
  const { t } = useTranslation('lessons')
  return (
    <QuizCard
      instruction={t('renderers.wordQuiz.instruction')}
      question={getTranslated(item.questionText, item.questionText_i18n) || item.answer}
      compact={compact}
    >
      <WordOptions
        {...props}
        above={({ romanization }) => (
          <SmallLine
            compact={compact}
            text={(showRoman && romanization) || ''}
            testID="word-quiz-option-romanization"
          />
        )}
      />
    </QuizCard>
  )
}
