export { NpsModalRoute as default } from '@/shell/modals/NpsModalRoute'
