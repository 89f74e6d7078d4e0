export { CourseItemCompletion as default } from '@/courses/screens/CourseItemCompletion'
