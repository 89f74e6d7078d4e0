export { StoryDramaRoute as default } from '@/drama/screens/StoryDramaRoute'
