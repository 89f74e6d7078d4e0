import type { VocaDialogueChatItem } from '@/core/records/lesson'
import { AI_MESSAGE_META, type LineMeta } from '../data/aiMessageMeta'

/** How a line of the tutor sounds and what it means, as far as it is known. */
export function getAiMessageMeta(text: string, item: VocaDialogueChatItem): LineMeta {
  const known = AI_MESSAGE_META.get(text)
  if (known) return known
  if (text === item.targetReply) return { romanization: item.romanization, meaning: item.meaning }
  if (text === item.nextHook && item.followUpTargetReply) return { meaning: 'How about this one?' }
  if (text === item.finalHook) return { meaning: 'Great! You used the words.' }
  return {}
}
