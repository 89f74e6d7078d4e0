export { ExploreIndexRoute as default } from '@/clips/screens/ExploreIndexRoute'
