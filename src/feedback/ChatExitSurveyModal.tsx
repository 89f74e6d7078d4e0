import { openChatExitSurveyModalRoute } from '@/navigation/modalRouteOpeners'
import { useModalRoute } from '@/navigation/useModalRoute'
import type { ChatExitSurveyModalContentProps } from './ChatExitSurveyModalContent'

export type ChatExitSurveyModalProps = ChatExitSurveyModalContentProps & {
  visible: boolean
  onSkip: () => void
}

/** Asks how a chat was, on a sheet that is a route of its own. `useChatExitSurvey` gives its properties. */
export function ChatExitSurveyModal(props: ChatExitSurveyModalProps) {
  useModalRoute(openChatExitSurveyModalRoute, props, 'onSkip')
  return null
}
