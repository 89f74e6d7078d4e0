import { fileURLToPath } from 'node:url'
import { Resvg } from '@resvg/resvg-js'
import sharp from 'sharp'

const font = fileURLToPath(
  new URL('../node_modules/@expo-google-fonts/jua/400Regular/Jua_400Regular.ttf', import.meta.url),
)

/**
 * An SVG drawing `width` × `height` units large as PNG, `pixels` wide. The renderer stops at a masked form
 * that lies wholly outside the picture: give drawings that run over the edge a `margin`, which is cut off.
 */
export async function png(drawing, width, height, pixels = width, { margin = 0 } = {}) {
  const scale = pixels / width
  const image = new Resvg(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${-margin} ${-margin} ${width + 2 * margin} ${height + 2 * margin}">${drawing}</svg>`,
    {
      fitTo: { mode: 'width', value: Math.round((width + 2 * margin) * scale) },
      font: { fontFiles: [font], loadSystemFonts: false, defaultFontFamily: 'Jua' },
    },
  )
    .render()
    .asPng()
  if (!margin) return image
  const edge = Math.round(margin * scale)
  return sharp(image)
    .extract({ left: edge, top: edge, width: pixels, height: Math.round(height * scale) })
    .png()
    .toBuffer()
}
export const webp = (image) => sharp(image).webp({ quality: 86, effort: 5 }).toBuffer()
export const smallPng = (image) =>
  sharp(image).png({ palette: true, quality: 90, effort: 8, compressionLevel: 9 }).toBuffer()
