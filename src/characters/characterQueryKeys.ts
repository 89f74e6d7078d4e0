/** Keys of cached characters. */
export const characterQueryKeys = {
  all: ['characters'] as const,
  list: () => ['characters', 'list'] as const,
  grants: (userId: string) => ['characters', 'grants', userId] as const,
}
