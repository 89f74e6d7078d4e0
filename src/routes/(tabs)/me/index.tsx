export { Me as default } from '@/profile/screens/Me'
