import { useAppStore } from '@/core/useAppStore'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'

/** Whose chats these are. */
export const useChatUserId = (): string | undefined =>
  useResolvedAuthUserId(useAppStore((store) => store.userProfile?.id))
