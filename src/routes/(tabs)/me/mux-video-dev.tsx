export { MuxVideoDevScreen as default } from '@/qa/screens/MuxVideoDevScreen'
