export { StoryDramaEpisodeRoute as default } from '@/drama/screens/DramaRouteScreen'
