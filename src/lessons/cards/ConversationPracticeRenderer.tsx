import { getTranslated } from '@/core/contentTranslation'
import type { LessonCardProps } from '../cardContract'
import { EmbeddedPractice } from '../components/EmbeddedPractice'
import { usePromptReady } from '../components/usePromptReady'
import { CompactConversationPracticeRenderer } from './CompactConversationPracticeRenderer'

/** Hear a sentence and say it. */
export function ConversationPracticeRenderer(props: LessonCardProps<'Conversation_Practice'>) {
  return props.compact ? <CompactConversationPracticeRenderer {...props} /> : <StandardPractice {...props} />
}

function StandardPractice({
  item,
  showRoman,
  isAudioPlaying,
  ...practice
}: LessonCardProps<'Conversation_Practice'>) {
  const isPromptReady = usePromptReady(isAudioPlaying)
  return (
    <EmbeddedPractice
      {...practice}
      korean={item.korean}
      meaning={getTranslated(item.english, item.english_i18n)}
      romanization={showRoman ? item.romanization : ''}
      isAudioPlaying={isAudioPlaying || !isPromptReady}
    />
  )
}
