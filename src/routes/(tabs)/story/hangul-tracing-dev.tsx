export { HangulTracingDevRoute as default } from '@/hangul/screens/HangulTracingDevRoute'
