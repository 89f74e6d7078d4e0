export { QASandbox as default } from '@/qa/screens/QASandbox'
