import { touchTarget } from '@/ui/tokens'

/** The frame that the landing was drawn in. */
const FRAME = { width: 360, height: 780 }
const PICTURE = { width: 392, height: 337.6848772763262 }
/** Below this factor the smallest words could no longer be read. */
const SMALLEST_TYPE = 0.95

export const scaleValue = (length: number, factor: number): number => Math.round(length * factor * 100) / 100

/**
 * Places the landing's elements in the room that a screen has. Rows follow its height and columns its width;
 * texts and the picture keep their proportions.
 */
export function landingLayout(width: number, usableHeight: number) {
  const horizontal = width / FRAME.width
  const vertical = usableHeight / FRAME.height
  const uniform = Math.min(horizontal, vertical)

  const place = (left: number, top: number, boxWidth: number) => ({
    left: scaleValue(left, horizontal),
    top: scaleValue(top, vertical),
    width: scaleValue(boxWidth, horizontal),
  })
  const type = (fontSize: number, lineHeight: number, factor = uniform) => ({
    fontSize: scaleValue(fontSize, factor),
    lineHeight: scaleValue(lineHeight, factor),
  })
  const smallType = (fontSize: number, lineHeight: number) =>
    type(fontSize, lineHeight, Math.max(uniform, SMALLEST_TYPE))
  // In a wide window the picture still reaches both sides, as long as it fits between the texts.
  const reaching = Math.min(width / PICTURE.width, (400 * vertical) / PICTURE.height)
  const pictureFactor = Math.max(uniform, reaching)
  const pictureWidth = scaleValue(PICTURE.width, pictureFactor)

  // On a short screen the start grows upwards to a size that a thumb hits.
  const startHeight = Math.max(scaleValue(49, vertical), touchTarget)
  const start = place(44, 689.84, 279)
  const signInText = smallType(12, 18)
  const linkHeight = scaleValue(41, vertical)

  return {
    headline: place(25.5, 102.39, 309),
    headlineText: type(30, 40),
    subtitle: place(25.5, 203.39, 309),
    subtitleText: type(18, 27),
    picture: {
      left: (width - pictureWidth) / 2,
      top: scaleValue(240, vertical),
      width: pictureWidth,
      height: scaleValue(PICTURE.height, pictureFactor),
    },
    socialProof: place(29, 646, 309),
    socialProofText: smallType(14, 21),
    start: {
      ...start,
      top: start.top + scaleValue(49, vertical) - startHeight,
      height: startHeight,
      borderRadius: scaleValue(10, uniform),
    },
    startText: smallType(19, 28),
    // The link is one small line. What can be pressed fills the room from the button to the lower edge.
    signIn: {
      ...place(44, 739, 279),
      height: linkHeight,
      paddingTop: Math.min(scaleValue(9, vertical), linkHeight - signInText.lineHeight),
    },
    signInText,
  }
}
