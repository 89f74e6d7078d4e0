export { CharacterSelectModalRoute as default } from '@/shell/modals/CharacterSelectModalRoute'
