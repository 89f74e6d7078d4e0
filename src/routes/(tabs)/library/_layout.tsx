export { LibraryLayout as default } from '@/shell/tabs/LibraryLayout'
