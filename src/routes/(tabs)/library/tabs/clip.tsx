export { LibraryClip as default } from '@/home/screens/LibraryClip'
