export { MuxVideoDev as default } from '@/qa/screens/MuxVideoDev'
