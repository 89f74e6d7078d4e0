export { StoryLayout as default } from '@/shell/tabs/StoryLayout'
