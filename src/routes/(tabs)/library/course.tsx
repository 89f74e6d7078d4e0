export { LibraryCourseDetail as default } from '@/courses/screens/LibraryCourseDetail'
