import { PmfSurveyModalContent } from '@/feedback/PmfSurveyModalContent'
import { createModalRoute } from './createModalRoute'
import { sheetLooks } from './sheetLooks'

export const PmfSurveyModalRoute = createModalRoute(PmfSurveyModalContent, {
  immediate: ['onClose', 'onSubmit'],
  withArgument: ['onClose', 'onSubmit'],
  sheet: sheetLooks['pmf-survey-modal'],
})
