import type { ViewStyle } from 'react-native'

/** The frame that the tutor's page was drawn in. */
const FRAME = { width: 360, height: 780 }
const SMALLEST_TYPE = 0.95

export const scaleValue = (value: number, scale: number): number => Math.round(value * scale * 100) / 100

export const createShadow = (scale: number): ViewStyle => ({
  boxShadow: `0 ${scaleValue(4, scale)}px ${scaleValue(10, scale)}px rgba(0, 0, 0, 0.15)`,
})

/** Columns follow the width of the window and rows its height; the tutor and the texts keep their proportions. */
export function tutorSpeechLayout(width: number, height: number) {
  const horizontal = width / FRAME.width
  const vertical = height / FRAME.height
  const uniform = Math.min(horizontal, vertical)
  const wide = (value: number) => scaleValue(value, horizontal)
  const high = (value: number) => scaleValue(value, vertical)
  const even = (value: number) => scaleValue(value, uniform)
  // Words stay readable on the smallest phones.
  const type = (fontSize: number, lineHeight: number) => ({
    fontSize: scaleValue(fontSize, Math.max(uniform, SMALLEST_TYPE)),
    lineHeight: scaleValue(lineHeight, Math.max(uniform, SMALLEST_TYPE)),
  })

  return {
    picture: { width: even(383.973), height: even(666.42) },
    /** Gives way to a bubble that needs more room below. */
    aboveBubble: { flexBasis: high(591), flexShrink: 1 },
    bubble: { width: wide(322), minHeight: high(91) },
    corners: { borderRadius: even(16), borderTopLeftRadius: 0 },
    shadow: createShadow(uniform),
    speaker: {
      left: wide(17),
      bottom: '100%' as const,
      marginBottom: even(-1.84),
      paddingHorizontal: wide(14),
      borderRadius: even(20),
    },
    speakerText: type(16, 24),
    textArea: { paddingHorizontal: wide(16), paddingVertical: Math.max(high(20), 14) },
    text: { ...type(15, 22), color: '#000000' },
  }
}
