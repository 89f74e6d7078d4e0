export { ChatExitSurveyModalRoute as default } from '@/shell/modals/ChatExitSurveyModalRoute'
