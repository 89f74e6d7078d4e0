export { SplashPreview as default } from '@/qa/screens/SplashPreview'
