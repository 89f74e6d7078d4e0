export { LibraryDramaEpisodeRoute as default } from '@/drama/screens/DramaRouteScreen'
