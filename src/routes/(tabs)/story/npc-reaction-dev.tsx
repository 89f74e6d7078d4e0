export { NpcReactionDevScreen as default } from '@/qa/screens/NpcReactionDevScreen'
