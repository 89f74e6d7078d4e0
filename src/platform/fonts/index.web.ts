import hangulLight from '@fontsource/noto-sans-kr/files/noto-sans-kr-korean-300-normal.woff2'
import hangulRegular from '@fontsource/noto-sans-kr/files/noto-sans-kr-korean-400-normal.woff2'
import hangulMedium from '@fontsource/noto-sans-kr/files/noto-sans-kr-korean-500-normal.woff2'
import hangulSemibold from '@fontsource/noto-sans-kr/files/noto-sans-kr-korean-600-normal.woff2'
import hangulBold from '@fontsource/noto-sans-kr/files/noto-sans-kr-korean-700-normal.woff2'
import light from '@fontsource/poppins/files/poppins-latin-300-normal.woff2'
import regular from '@fontsource/poppins/files/poppins-latin-400-normal.woff2'
import medium from '@fontsource/poppins/files/poppins-latin-500-normal.woff2'
import semibold from '@fontsource/poppins/files/poppins-latin-600-normal.woff2'
import bold from '@fontsource/poppins/files/poppins-latin-700-normal.woff2'
import { Asset } from 'expo-asset'

/** Only the letters of the app's languages, packed for browsers: a twentieth of the whole faces. */
const latinFaces = {
  'Poppins-Light': light,
  'Poppins-Regular': regular,
  'Poppins-Medium': medium,
  'Poppins-SemiBold': semibold,
  'Poppins-Bold': bold,
}
type FaceName = keyof typeof latinFaces

const hangulFaces: Record<FaceName, string> = {
  'Poppins-Light': hangulLight,
  'Poppins-Regular': hangulRegular,
  'Poppins-Medium': hangulMedium,
  'Poppins-SemiBold': hangulSemibold,
  'Poppins-Bold': hangulBold,
}

const HANGUL = 'U+1100-11FF, U+3130-318F, U+AC00-D7A3'

/** The device's own letters without serifs. No more than letters, so that emoji keep their colours. */
const LATIN = `@font-face{font-family:Latin;unicode-range:U+0020-024F,U+2013-2026;src:${[
  'Helvetica Neue',
  'Roboto',
  'Arial',
  'Liberation Sans',
].map((name) => `local('${name}')`)}}`

/**
 * Each face name stands for two files: Poppins, and a Korean face of equal weight for Hangul alone.
 * A face stands for all weights, so that only the system's fonts, which draw Japanese and Chinese, heed one.
 * Japanese breaks between phrases, as its readers expect.
 * The browser fetches a file when a text first needs it and draws with the device's own until then.
 */
function declareFaces() {
  const rule = (name: string, file: string | number, more = '') =>
    `@font-face{font-family:'${name}';font-display:swap;font-weight:100 900;src:url('${Asset.fromModule(file).uri}');${more}}`
  const style = document.createElement('style')
  style.id = 'app-faces'
  style.textContent = (Object.keys(latinFaces) as FaceName[])
    .map((name) => rule(name, latinFaces[name]) + rule(name, hangulFaces[name], `unicode-range:${HANGUL}`))
    .concat(LATIN, 'html:lang(ja){word-break:auto-phrase}')
    .join('\n')
  document.head.append(style)
}

if (typeof document !== 'undefined' && !document.getElementById('app-faces')) declareFaces()
