export { CallKitDev as default } from '@/qa/screens/CallKitDev'
