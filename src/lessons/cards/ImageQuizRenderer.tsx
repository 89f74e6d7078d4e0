import { useTranslation } from 'react-i18next'
import { getTranslated } from '@/core/contentTranslation'
import type { WordOption } from '@/core/records/lesson'
import { ImageQuizOptionCard } from '../components/ImageQuizOptionCard'
import { OptionGrid } from '../components/OptionGrid'
import { QuizCard } from '../components/QuizCard'
import { useOptionImages } from '../hooks/useOptionImages'
import { useOptionSound } from '../hooks/useOptionSound'
import { getWordFromFilePath } from '../model/getWordFromFilePath'
import { getOptionVisualState } from '../model/optionVisualState'
import type { LessonCardProps } from './cardContract'

/** Half the screen has room for two rows. */
const COMPACT_OPTIONS = 4

/** Read a meaning and find its picture; touching one says its word. */
export function ImageQuizRenderer({
  item,
  compact,
  showRoman,
  selectedAnswer,
  showResult,
  onAnswerSelect,
  getPreloadedImageUrl,
  getPreloadedAudioUrl,
}: LessonCardProps<'Image_quiz'>) {
  const { t } = useTranslation('lessons')
  const play = useOptionSound(getPreloadedAudioUrl)
  const options = (item.options ?? []).slice(0, compact ? COMPACT_OPTIONS : undefined)
  const images = useOptionImages(options, getPreloadedImageUrl)
  const select = (option: WordOption) => {
    void play(option)
    onAnswerSelect(option.word)
  }
  return (
    <QuizCard
      instruction={t('renderers.imageQuiz.instruction')}
      question={item.en ? getTranslated(item.en, item.en_i18n) : (getWordFromFilePath(item.filePath) ?? '')}
      compact={compact}
    >
      <OptionGrid>
        {options.map((option, place) => (
          <ImageQuizOptionCard
            key={place}
            place={place}
            option={option}
            imageUrl={images[place] ?? null}
            romanization={(showRoman && option.romanization) || ''}
            visualState={getOptionVisualState({
              answer: item.answer,
              option: option.word,
              selectedAnswer,
              showResult,
            })}
            layout={compact ? 'compact' : 'regular'}
            disabled={showResult}
            onSelect={select}
          />
        ))}
      </OptionGrid>
    </QuizCard>
  )
}
