export { HomeDramaEpisodeRoute as default } from '@/drama/screens/DramaRouteScreen'
