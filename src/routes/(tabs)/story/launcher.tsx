export { CourseItemLauncher as default } from '@/courses/screens/CourseItemLauncher'
