import { fetchMissedLetters } from './missedLetters'

test('letters that were missed without a connection are asked for at an address that has not failed', () => {
  Object.assign(document, { fonts: [{ status: 'error' }] })
  document.head.insertAdjacentHTML(
    'beforeend',
    '<style id="hangul">@font-face { font-family: Poppins-Regular; src: url("/korean.woff2?v=1"); }</style>',
  )
  const addresses = new Set<string>()
  for (let times = 0; times < 3; times += 1) {
    addresses.add(/url\("?(.+?)"?\)/.exec(document.getElementById('hangul')!.textContent)![1]!)
    fetchMissedLetters()
  }
  expect([...addresses].map((address) => new URL(address, location.href).hash)).toEqual([
    '',
    '#again',
    '#again#again',
  ])
})
