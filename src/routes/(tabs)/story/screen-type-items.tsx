export { ScreenTypeItemsScreen as default } from '@/qa/screens/ScreenTypeItemsScreen'
