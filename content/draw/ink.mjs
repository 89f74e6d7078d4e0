/**
 * The one way everything is drawn: a warm dark line round each form, flat colour inside, light from the
 * upper left. A shape is a function (colour, grow) => SVG: the same form, drawn `grow` units wider.
 */
export const INK = '#3a2230'
export const LINE = 9

export const outline = (d) => (colour, grow) =>
  `<path d="${d}" fill="${colour}" stroke="${colour}" stroke-width="${grow}" stroke-linejoin="round"/>`
export const limb = (d, width) => (colour, grow) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width + grow}" stroke-linecap="round" stroke-linejoin="round"/>`
export const disc =
  (x, y, rx, ry = rx) =>
  (colour, grow) =>
    `<ellipse cx="${x}" cy="${y}" rx="${rx + grow / 2}" ry="${ry + grow / 2}" fill="${colour}"/>`
export const merge =
  (...shapes) =>
  (colour, grow) =>
    shapes.map((shape) => shape(colour, grow)).join('')

let lastId = 0
export const newId = () => `i${++lastId}`

/** Draws a shape with its line, its colour, what is drawn `on` it, and the shade on its lower right. */
export function solid(shape, colour, { on = '', line = LINE, shade = 0.13, depth = 16 } = {}) {
  const id = newId()
  const shadow = shade
    ? `<mask id="${id}s" maskUnits="userSpaceOnUse" x="-1000" y="-1000" width="4000" height="4000">${shape('#fff', 0)}<g transform="translate(${-depth} ${-depth * 0.7})">${shape('#000', 0)}</g></mask>
       <rect x="-1000" y="-1000" width="4000" height="4000" fill="${INK}" opacity="${shade}" mask="url(#${id}s)"/>`
    : ''
  const inner = on
    ? `<mask id="${id}c" maskUnits="userSpaceOnUse" x="-1000" y="-1000" width="4000" height="4000">${shape('#fff', 0)}</mask><g mask="url(#${id}c)">${on}</g>`
    : ''
  return `${shape(INK, 2 * line)}${shape(colour, 0)}${inner}${shadow}`
}

export const stroke = (d, width = LINE, colour = INK, more = '') =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`
export const fill = (d, colour, more = '') => `<path d="${d}" fill="${colour}" ${more}/>`
export const place = (x, y, scale, content, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${content}</g>`
/** The same drawing seen in a mirror that stands at x = 500. */
export const mirror = (content) => `<g transform="translate(1000 0) scale(-1 1)">${content}</g>`
