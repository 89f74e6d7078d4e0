import { paintScene, SHARPNESS } from './draw.mts'
import { kit } from './kit.mts'
import type { Frames, Scene, SceneNode } from './sceneTypes.ts'

/** The clock stands on the left of the system's bar, the battery on the right: shares of the width. */
const PLACES = [
  [0.06, 0.24],
  [0.76, 0.94],
] as const
/** Far less than a text needs: a sheet may dim it, but a pale ground under white signs has 1.3 at most. */
const LEAST_CONTRAST = 1.6

/** Between 0 and 1, of channels up to 255. */
function luminance(channels: number[]): number {
  const [red, green, blue] = channels.map((value) => {
    const share = value / 255
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4
  }) as [number, number, number]
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

/** A film has light moments, whatever it shows now. */
function withPaleFilms(view: SceneNode): SceneNode {
  const children = view.children.map((child) => (typeof child === 'object' ? withPaleFilms(child) : child))
  const ground = view.props.nativeID === 'film' && { backgroundColor: 0xffffffff }
  return { ...view, children, style: { ...view.style, ...ground } }
}

/** What lies under the system's bar has to let its signs be seen. */
export function clockFaults(scene: Scene, frames: Frames): string[] {
  const { phone, signs } = scene
  if (!signs) return []
  const surface = paintScene({ ...scene, root: withPaleFilms(scene.root) }, frames, phone.safe.top)
  const picture = surface.makeImageSnapshot()
  const contrasts = PLACES.map(([from, to]) => {
    const width = Math.floor((to - from) * phone.width * SHARPNESS)
    const height = Math.floor(phone.safe.top * SHARPNESS)
    const pixels = picture.readPixels(Math.floor(from * phone.width * SHARPNESS), 0, {
      width,
      height,
      colorType: kit.ColorType.RGBA_8888,
      alphaType: kit.AlphaType.Unpremul,
      colorSpace: kit.ColorSpace.SRGB,
    })!
    const sums = [0, 0, 0]
    for (let at = 0; at < pixels.length; at += 4)
      for (const channel of [0, 1, 2]) sums[channel]! += Number(pixels[at + channel])
    const ground = luminance(sums.map((sum) => sum / (width * height)))
    return signs === 'white' ? 1.05 / (ground + 0.05) : (ground + 0.05) / 0.05
  })
  picture.delete()
  surface.delete()
  return Math.min(...contrasts) < LEAST_CONTRAST ? [`The clock can't be seen: its signs are ${signs}`] : []
}
