export { LibraryTabsLayout as default } from '@/home/screens/LibraryTabsLayout'
