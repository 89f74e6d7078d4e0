export { LibraryRoleplay as default } from '@/home/screens/LibraryRoleplay'
