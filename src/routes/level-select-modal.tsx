export { LevelSelectModalRoute as default } from '@/shell/modals/LevelSelectModalRoute'
