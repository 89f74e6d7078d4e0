export { LibraryCourseDetail as default } from '@/roadmap/screens/LibraryCourseDetail'
