export { Profile as default } from '@/profile/screens/Profile'
