/**
 * A browser asks only once for a letter's file: after a time without a connection, it gets the faces anew. Some remember
 * the address that failed, so each has another one, which leads to the same file.
 */
export function fetchMissedLetters() {
  const hasMissed = [...document.fonts].some(({ status }) => status === 'error')
  const faces = document.querySelector<HTMLLinkElement | HTMLStyleElement>(
    'link[rel="stylesheet"][href*="/hangul"], #hangul',
  )
  if (!hasMissed || !faces?.sheet) return
  const again = document.createElement('style')
  again.id = 'hangul'
  again.textContent = [...faces.sheet.cssRules]
    .map(({ cssText }) => cssText.replace(/\.woff2[^"')]*/, '$&#again'))
    .join('\n')
  faces.replaceWith(again)
}
