export { ScreenTypeListScreen as default } from '@/qa/screens/ScreenTypeListScreen'
