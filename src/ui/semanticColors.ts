/** The colours of the app, named by what they mean. */
export const semanticColors = {
  /** The accent: what to press, what is selected. The lightest coral that carries large white type. */
  point: '#FF5D5D',
  tabBadge: '#FF5761',
  yellowCaution: '#F7A52E',
  /** The lightest that carries large white type. */
  greenSuccess: '#1AA876',

  /** The accent where it carries small text, and the lower edge of a button. */
  pointDeep: '#E24F4C',
  pointSoft: '#FFEDED',
  greenDeep: '#12885F',
  greenSoft: '#E5F8F1',
  yellowSoft: '#FFF5DD',
  blueSoft: '#E8EDFF',
  lilacSoft: '#F3ECFF',

  /** Text, from the outline of the drawn cast down to hints. */
  ink: '#2D1F1F',
  inkSoft: '#6B5E5E',
  inkFaint: '#7A6E6E',

  /** Grounds and lines. */
  white: '#FFFFFF',
  surface: '#FAF7F6',
  line: '#EAE4E3',
  lineStrong: '#D9D0CF',
  disabled: '#EFEAE9',
  night: '#141112',
  nightSurface: '#241F20',

  /** The ring around what the keyboard has reached. */
  focus: '#3B6EF5',
} as const

export type SemanticColor = keyof typeof semanticColors
