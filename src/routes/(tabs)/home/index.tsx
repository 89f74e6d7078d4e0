export { HomeLearningPath as default } from '@/home/screens/HomeLearningPath'
