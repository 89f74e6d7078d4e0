export { LessonResumeModalRoute as default } from '@/shell/modals/LessonResumeModalRoute'
