import { useTranslation } from 'react-i18next'
import { getTranslated } from '@/core/contentTranslation'
import { AnswerList } from '../components/AnswerList'
import { QuizCard } from '../components/QuizCard'
import type { LessonCardProps } from './cardContract'

/** Read what is meant and find the Korean sentence that says it. */
export function ConversationQuizRenderer(props: LessonCardProps<'Conversation_quiz'>) {
  const { item } = props
  const { t } = useTranslation('lessons')
  return (
    <QuizCard
      instruction={t('renderers.conversationQuiz.instruction')}
      question={getTranslated(item.question, item.question_i18n)}
      isText
    >
      <AnswerList
        {...props}
        answer={item.answer}
        options={(item.options ?? []).map(({ option, romanization }) => ({ text: option, romanization }))}
      />
    </QuizCard>
  )
}
