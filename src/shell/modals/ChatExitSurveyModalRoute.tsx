import { ChatExitSurveyModalContent } from '@/feedback/ChatExitSurveyModalContent'
import { createModalRoute } from './createModalRoute'
import { sheetLooks } from './sheetLooks'

export const ChatExitSurveyModalRoute = createModalRoute(ChatExitSurveyModalContent, {
  deferred: ['onSubmit'],
  withArgument: ['onSubmit'],
  sheet: sheetLooks['chat-exit-survey-modal'],
})
