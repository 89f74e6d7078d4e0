import './hangul.css'
import regular from '@fontsource/poppins/files/poppins-latin-400-normal.woff2'
import medium from '@fontsource/poppins/files/poppins-latin-500-normal.woff2'
import semibold from '@fontsource/poppins/files/poppins-latin-600-normal.woff2'
import bold from '@fontsource/poppins/files/poppins-latin-700-normal.woff2'
import { Asset } from 'expo-asset'
import { network } from '../network'
import { fetchMissedLetters } from './missedLetters'

/** Only the letters of the app's languages, packed for browsers: a twentieth of the whole faces. */
const faces = Object.entries({
  'Poppins-Regular': regular,
  'Poppins-Medium': medium,
  'Poppins-SemiBold': semibold,
  'Poppins-Bold': bold,
}).map(([name, file]) => ({ name, file: Asset.fromModule(file).uri }))

/** The device's own letters without serifs. No more than letters, so that emoji keep their colours. */
const LATIN = `@font-face{font-family:Latin;unicode-range:U+0020-024F,U+2013-2026;src:${[
  'Helvetica Neue',
  'Roboto',
  'Arial',
  'Liberation Sans',
].map((name) => `local('${name}')`)}}`

/**
 * Each face name stands for Poppins and, for Hangul alone, for a Korean face of equal weight (`hangul.css`).
 * A face stands for all weights, so that only the system's fonts, which draw Japanese and Chinese, heed one.
 * Japanese breaks between phrases, as its readers expect.
 * The browser fetches a file when a text first needs it and draws with the device's own until then.
 */
function declareFaces() {
  const style = document.createElement('style')
  style.id = 'app-faces'
  style.textContent = faces
    .map(
      ({ name, file }) =>
        `@font-face{font-family:'${name}';font-display:swap;font-weight:100 900;src:url('${file}');unicode-range:U+0-10FF,U+2000-2BFF}`,
    )
    .concat(LATIN, 'html:lang(ja){word-break:auto-phrase}')
    .join('\n')
  document.head.append(style)
}

if (typeof document !== 'undefined' && !document.getElementById('app-faces')) {
  declareFaces()
  network.onReconnect(fetchMissedLetters)
}

/** Fetches ahead what every screen needs, behind all that somebody waits for. */
export async function fetchFaces(): Promise<void> {
  for (const { name, file } of faces) {
    await (await fetch(file, { priority: 'low' })).blob()
    await document.fonts.load(`1em ${name}`)
  }
}
