import { useTranslation } from 'react-i18next'
import { getTranslated } from '@/core/contentTranslation'
import { QuizCard } from '../components/QuizCard'
import { SoundButton } from '../components/SoundButton'
import { SmallLine, WordOptions } from '../components/WordOptions'
import type { LessonCardProps } from './cardContract'

/** Hear a word and find it among written ones. */
export function ListenAndCorrectRenderer(props: LessonCardProps<'Listen_and_correct'>) {
  const { compact, onAudioPlay, isAudioPlaying } = props
  const { t } = useTranslation('lessons')
  return (
    <QuizCard
      instruction={t('renderers.listenAndCorrect.instruction')}
      compact={compact}
      prompt={<SoundButton onPress={onAudioPlay} isPlaying={isAudioPlaying} compact={compact} />}
    >
      <WordOptions
        {...props}
        hint={({ en, en_i18n }) => getTranslated(en, en_i18n)}
        above={({ en, en_i18n }) => (
          <SmallLine
            compact={compact}
            text={getTranslated(en, en_i18n)}
            testID="listen-and-correct-option-translation"
          />
        )}
      />
    </QuizCard>
  )
}
