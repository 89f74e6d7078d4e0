import { getTranslated } from '@/core/contentTranslation'
import { EmbeddedPractice } from '../components/EmbeddedPractice'
import { usePromptReady } from '../hooks/usePromptReady'
import { CompactConversationPracticeRenderer } from './CompactConversationPracticeRenderer'
import type { LessonCardProps } from './cardContract'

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
