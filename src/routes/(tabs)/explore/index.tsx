export { Explore as default } from '@/clips/screens/Explore'
