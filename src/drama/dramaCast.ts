/** The three who stand on every drama's page and poster. */
export const DRAMA_CAST = [
  { characterKey: 'rovizura', name: 'Rovizura' },
  { characterKey: 'do_min', name: 'Vezid' },
  { characterKey: 'min_ji', name: 'Zuduz' },
] as const
