import type { ViewStyle } from 'react-native'

/** The frame that the tutor's page was drawn in. */
const FRAME = { width: 360, height: 780 }
const SMALLEST_TYPE = 0.95

export const scaleValue = (value: number, scale: number): number => Math.round(value * scale * 100) / 100

export const createShadow = (scale: number): ViewStyle => ({
  boxShadow: `0 ${scaleValue(4, scale)}px ${scaleValue(10, scale)}px rgba(0, 0, 0, 0.15)`,
})

/** Columns follow the width of the window and rows its height; texts keep their proportions. */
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
  const centred = (boxWidth: number) => ({ width: wide(boxWidth), left: (width - wide(boxWidth)) / 2 })

  return {
    picture: { ...centred(383.973), top: high(113.58), height: high(666.42) },
    bubble: { ...centred(322), top: high(591), minHeight: high(91) },
    corners: { borderRadius: even(16), borderTopLeftRadius: 0 },
    shadow: createShadow(uniform),
    speaker: { left: wide(17), top: even(-22.16), paddingHorizontal: wide(14), borderRadius: even(20) },
    speakerText: type(16, 24),
    textArea: { paddingHorizontal: wide(16), paddingVertical: high(20) },
    text: { ...type(15, 22), color: '#000000' },
  }
}
