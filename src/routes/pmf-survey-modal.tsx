export { PmfSurveyModalRoute as default } from '@/shell/modals/PmfSurveyModalRoute'
