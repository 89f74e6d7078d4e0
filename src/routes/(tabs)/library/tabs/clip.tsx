export { LibraryClipTabRoute as default } from '@/home/screens/LibraryTabRoutes'
