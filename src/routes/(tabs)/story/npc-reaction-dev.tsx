export { NpcReactionDev as default } from '@/qa/screens/NpcReactionDev'
