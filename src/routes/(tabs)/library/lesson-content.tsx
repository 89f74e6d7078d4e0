export { LessonContent as default } from '@/lessons/screens/LessonContent'
