import { SimulationExitSurveyModalContent } from '@/feedback/SimulationExitSurveyModalContent'
import { createModalRoute } from './createModalRoute'
import { sheetLooks } from './sheetLooks'

export const SimulationExitSurveyModalRoute = createModalRoute(SimulationExitSurveyModalContent, {
  deferred: ['onSubmit', 'onSkip'],
  withArgument: ['onSubmit'],
  sheet: sheetLooks['simulation-exit-survey-modal'],
})
