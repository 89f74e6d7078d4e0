/** Who writes in every dialogue card. */
export const TUTOR = { key: 'rovizura', name: 'Rovizura' } as const
