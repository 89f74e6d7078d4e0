export { LibraryAlphabetTabRoute as default } from '@/home/screens/LibraryTabRoutes'
