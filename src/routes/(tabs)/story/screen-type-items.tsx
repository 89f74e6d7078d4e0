export { ScreenTypeItems as default } from '@/qa/screens/ScreenTypeItems'
