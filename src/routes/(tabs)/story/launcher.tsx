export { CourseItemLauncher as default } from '@/roadmap/screens/CourseItemLauncher'
