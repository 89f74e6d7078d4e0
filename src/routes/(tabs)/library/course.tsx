export { LibraryCourseRoute as default } from '@/roadmap/screens/LibraryCourseRoute'
