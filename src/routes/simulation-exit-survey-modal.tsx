export { SimulationExitSurveyModalRoute as default } from '@/shell/modals/SimulationExitSurveyModalRoute'
