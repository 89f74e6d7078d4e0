export { StoryIndex as default } from '@/home/screens/StoryIndex'
