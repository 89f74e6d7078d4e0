export { HangulTracingDev as default } from '@/hangul/screens/HangulTracingDev'
