/** The colours of the player. */
export const dramaColors = {
  stage: '#050505',
  accent: '#646DE2',
  litWord: '#E980B4',
  glass: 'rgba(28, 28, 30, 0.93)',
  hairline: 'rgba(255, 255, 255, 0.14)',
  shade: 'rgba(0, 0, 0, 0.55)',
  softText: '#D6D6DB',
} as const

/** What covers what on the player. A practice stands at 900. */
export const level = {
  tapSurface: 10,
  caption: 40,
  playButton: 900,
  coach: 950,
  topControls: 1000,
  gate: 1100,
} as const

/** Keeps white text readable on any frame. */
export const textOnFilm = {
  textShadowColor: 'rgba(0, 0, 0, 0.7)',
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 6,
} as const
