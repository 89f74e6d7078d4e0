export { LibraryVoca as default } from '@/home/screens/LibraryVoca'
