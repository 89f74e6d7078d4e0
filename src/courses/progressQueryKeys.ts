/** Everything cached about one learner's progress lies under `user`, his chat lists too. */
export const progressQueryKeys = {
  all: ['userProgress'] as const,
  user: (userId: string) => ['userProgress', userId] as const,
  chat: (userId: string) => ['userProgress', userId, 'chat'] as const,
}
