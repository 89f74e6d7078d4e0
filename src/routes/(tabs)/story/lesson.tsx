export { LessonMain as default } from '@/lessons/screens/LessonMain'
