import { place } from './ink.mjs'
import { form, rect } from './scenes.mjs'

/** The app's sign: a speech bubble that says ㅎ, on 1024 × 1024. */
const bubble = (colour) =>
  form(
    'M512 190C706 190 846 318 846 490C846 662 706 790 512 790C474 790 438 785 404 776C366 812 306 842 232 846C262 812 280 772 282 728C218 672 178 588 178 490C178 318 318 190 512 190Z',
    colour,
  )
const letter = (colour) =>
  `<g fill="none" stroke="${colour}" stroke-width="58" stroke-linecap="round"><path d="M462 316H562M360 418H664"/><circle cx="512" cy="584" r="92"/></g>`
export const ground =
  rect(0, 0, 1024, 1024, '#FF6767') + form('M0 0H1024V420Q560 560 0 380Z', '#fff', 'opacity=".08"')
export const sign = `<g opacity=".16" transform="translate(0 20)">${bubble('#7a1230')}</g>${bubble('#ffffff')}${letter('#FF6767')}`
export const icon = ground + sign

/** Android paints what is not clear in one colour: the letter alone, as large as it can be. */
export const notice = place(512, 512, 2.1, `<g transform="translate(-512 -496)">${letter('#ffffff')}</g>`)
