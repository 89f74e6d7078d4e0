export { CourseRoadmap as default } from '@/roadmap/screens/CourseRoadmap'
