export { ScreenTypes as default } from '@/qa/screens/ScreenTypes'
