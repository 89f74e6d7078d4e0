export { PremiumInterviewModalRoute as default } from '@/shell/modals/PremiumInterviewModalRoute'
