export { TeachingCompletion as default } from '@/simulation/screens/TeachingCompletion'
