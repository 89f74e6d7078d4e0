const pieces = require('@fontsource/noto-sans-kr/unicode.json')
const { version } = require('@fontsource/noto-sans-kr/package.json')

const WEIGHTS = { Regular: 400, Medium: 500, SemiBold: 600, Bold: 700 }
const HANGUL = /[\u1100-\u11ff\u3130-\u318f\uac00-\ud7a3]/
const isHangul = (range) => HANGUL.test(String.fromCharCode(Number.parseInt(range.slice(2), 16)))

/** The Korean face comes in numbered pieces. An export holds them beside its assets (`scripts/exportWeb.mts`). */
const fileOf = (piece, weight) =>
  `/assets/node_modules/@fontsource/noto-sans-kr/files/noto-sans-kr-${piece.slice(1, -1)}-${weight}-normal.woff2?v=${version}`

const rules = Object.entries(pieces).flatMap(([piece, letters]) => {
  const hangul = letters.split(',').filter(isHangul).join()
  if (!hangul) return []
  return Object.entries(WEIGHTS).map(
    ([name, weight]) =>
      `@font-face{font-family:Poppins-${name};font-display:swap;font-weight:100 900;src:url('${fileOf(piece, weight)}');unicode-range:${hangul}}`,
  )
})

/** Writes the style sheet of the Korean faces. Others stay as they are. */
module.exports = {
  plugins: [(root) => void (/hangul\.css$/.test(root.source.input.file) && root.append(rules.join('\n')))],
}
