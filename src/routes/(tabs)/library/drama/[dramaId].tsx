export { DramaDetail as default } from '@/drama/screens/DramaDetail'
