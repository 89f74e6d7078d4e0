export { CallKitDevRoute as default } from '@/qa/screens/CallKitDevRoute'
