import { version } from '@fontsource/noto-sans-kr/package.json'
import pieces from '@fontsource/noto-sans-kr/unicode.json'
import regular from '@fontsource/poppins/files/poppins-latin-400-normal.woff2'
import medium from '@fontsource/poppins/files/poppins-latin-500-normal.woff2'
import semibold from '@fontsource/poppins/files/poppins-latin-600-normal.woff2'
import bold from '@fontsource/poppins/files/poppins-latin-700-normal.woff2'
import { Asset } from 'expo-asset'

/** Only the letters of the app's languages, packed for browsers: a twentieth of the whole faces. */
const faces = [
  { name: 'Poppins-Regular', weight: 400, latin: regular },
  { name: 'Poppins-Medium', weight: 500, latin: medium },
  { name: 'Poppins-SemiBold', weight: 600, latin: semibold },
  { name: 'Poppins-Bold', weight: 700, latin: bold },
].map((face) => ({ ...face, latin: Asset.fromModule(face.latin).uri }))

const HANGUL = /[\u1100-\u11ff\u3130-\u318f\uac00-\ud7a3]/
const isHangul = (range: string) => HANGUL.test(String.fromCharCode(Number.parseInt(range.slice(2), 16)))

/** The Korean face comes in numbered pieces. An export holds them beside its assets (`scripts/exportWeb.mts`). */
const hangul = Object.entries(pieces).flatMap(([number, letters]) => {
  const ranges = letters.split(',').filter(isHangul).join()
  const file = `/assets/node_modules/@fontsource/noto-sans-kr/files/noto-sans-kr-${number.slice(1, -1)}`
  return ranges ? { ranges, fileOf: (weight: number) => `${file}-${weight}-normal.woff2?v=${version}` } : []
})

/** The device's own letters without serifs. No more than letters, so that emoji keep their colours. */
const LATIN = `@font-face{font-family:Latin;unicode-range:U+0020-024F,U+2013-2026;src:${[
  'Helvetica Neue',
  'Roboto',
  'Arial',
  'Liberation Sans',
].map((name) => `local('${name}')`)}}`

/**
 * Each face name stands for Poppins and, for Hangul alone, for the pieces of a Korean face of equal weight.
 * A face stands for all weights, so that only the system's fonts, which draw Japanese and Chinese, heed one.
 * Japanese breaks between phrases, as its readers expect.
 * The browser fetches a file when a text first needs it and draws with the device's own until then.
 */
function declareFaces() {
  const rule = (name: string, file: string, more = '') =>
    `@font-face{font-family:'${name}';font-display:swap;font-weight:100 900;src:url('${file}');${more}}`
  const style = document.createElement('style')
  style.id = 'app-faces'
  style.textContent = faces
    .flatMap(({ name, weight, latin }) => [
      rule(name, latin),
      ...hangul.map(({ ranges, fileOf }) => rule(name, fileOf(weight), `unicode-range:${ranges}`)),
    ])
    .concat(LATIN, 'html:lang(ja){word-break:auto-phrase}')
    .join('\n')
  document.head.append(style)
}

if (typeof document !== 'undefined' && !document.getElementById('app-faces')) declareFaces()

/** Fetches ahead what every screen needs, behind all that somebody waits for. */
export async function fetchFaces(): Promise<void> {
  for (const { name, latin } of faces) {
    await (await fetch(latin, { priority: 'low' })).blob()
    await document.fonts.load(`1em ${name}`)
  }
}
