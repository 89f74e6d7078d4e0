export { LibraryIndex as default } from '@/shell/screens/LibraryIndex'
