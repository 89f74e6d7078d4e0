export { Chat as default } from '@/chat/screens/Chat'
