export { CourseItemCompletion as default } from '@/lessons/screens/CourseItemCompletion'
