export { LibraryRoleplayTabRoute as default } from '@/home/screens/LibraryTabRoutes'
