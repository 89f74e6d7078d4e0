export { TutorDetail as default } from '@/characters/screens/TutorDetail'
