export { LegacyCourseRedirect as default } from '@/shell/screens/LegacyCourseRedirect'
