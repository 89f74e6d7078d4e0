export { CourseRoadmap as default } from '@/courses/screens/CourseRoadmap'
