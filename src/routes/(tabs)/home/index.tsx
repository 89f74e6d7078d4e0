export { HomeLearningPathScreen as default } from '@/home/screens/HomeLearningPathScreen'
