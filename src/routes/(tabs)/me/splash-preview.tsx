export { SplashPreviewScreen as default } from '@/qa/screens/SplashPreviewScreen'
