export { DramaEpisode as default } from '@/drama/screens/DramaEpisode'
