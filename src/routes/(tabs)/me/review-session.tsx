export { ReviewSession as default } from '@/vocabulary/screens/ReviewSession'
