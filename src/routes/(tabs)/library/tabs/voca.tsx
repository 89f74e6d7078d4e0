export { LibraryVocaTabRoute as default } from '@/home/screens/LibraryTabRoutes'
