export { LibraryAlphabet as default } from '@/home/screens/LibraryAlphabet'
