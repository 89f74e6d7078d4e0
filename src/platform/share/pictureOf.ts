/** What is posted has to look good on a large phone, whatever the window it was made in. */
const MIN_WIDTH = 1080

async function toDataUrl(address: string): Promise<string> {
  if (address.startsWith('data:')) return address
  const blob = await (await fetch(address)).blob()
  return new Promise((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result))
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(blob)
  })
}

/** Puts the file behind each `url(…)` of a style text into the text itself. */
async function withFiles(text: string): Promise<string> {
  const addresses = [...text.matchAll(/url\(["']?(.+?)["']?\)/g)].map((match) => match[1] ?? '')
  const files = await Promise.all(addresses.map(toDataUrl))
  return addresses.reduce((result, address, place) => result.replace(address, files[place] ?? ''), text)
}

/** Whether a face has any of these letters. Without a range it has all. */
function draws({ style }: CSSFontFaceRule, letters: number[]): boolean {
  const ranges = style.getPropertyValue('unicode-range')
  if (!ranges) return true
  return ranges.split(',').some((range) => {
    const codes = range.trim().slice('U+'.length).split('-')
    const [first = 0, last = first] = codes.map((code) => Number.parseInt(code, 16))
    return letters.some((letter) => letter >= first && letter <= last)
  })
}

/** The faces that the texts of an element are drawn with. */
async function facesOf(element: HTMLElement): Promise<string> {
  const families = new Set(
    [element, ...element.querySelectorAll('*')].map((one) => getComputedStyle(one).fontFamily),
  )
  const letters = [...new Set(element.textContent)].map((letter) => letter.codePointAt(0)!)
  const rules = [...document.styleSheets].flatMap((sheet) => {
    try {
      return [...sheet.cssRules]
    } catch {
      // Sheets of other origins can't be read.
      return []
    }
  })
  const needed = rules.filter((rule): rule is CSSFontFaceRule => {
    if (!(rule instanceof CSSFontFaceRule)) return false
    const name = rule.style.getPropertyValue('font-family').replace(/["']/g, '')
    return draws(rule, letters) && [...families].some((family) => family.includes(name))
  })
  return (await Promise.all(needed.map((rule) => withFiles(rule.cssText)))).join('\n')
}

/** Gives the copy everything that the original gets from style sheets and files. */
async function carryOver(original: Element, copy: Element): Promise<void> {
  const computed = getComputedStyle(original)
  const style = [...computed].map((name) => `${name}:${computed.getPropertyValue(name)}`).join(';')
  copy.setAttribute('style', await withFiles(style))
  copy.removeAttribute('class')
  if (original instanceof HTMLImageElement && copy instanceof HTMLImageElement) {
    copy.removeAttribute('srcset')
    // Safari would draw the rest without waiting for it.
    copy.decoding = 'sync'
    copy.src = await toDataUrl(original.currentSrc || original.src)
  }
  await Promise.all(
    [...original.children].map((child, place) => {
      const twin = copy.children[place]
      return twin && carryOver(child, twin)
    }),
  )
}

/** Browsers that protect their users from being recognised hand out noise in place of what was drawn. */
function requireReadable(context: CanvasRenderingContext2D): void {
  context.fillStyle = '#0f0'
  context.fillRect(0, 0, 4, 1)
  const { data } = context.getImageData(0, 0, 4, 1)
  context.clearRect(0, 0, 4, 1)
  const isGreen = [0, 4, 8, 12].every((at) => data[at]! < 64 && data[at + 1]! > 192)
  if (!isGreen) throw new Error('This browser hands out no pictures')
}

/** Draws an element the way the browser shows it, with sharp texts at any size. */
export async function pictureOf(element: HTMLElement): Promise<Blob> {
  const { offsetWidth: width, offsetHeight: height } = element
  const copy = element.cloneNode(true) as HTMLElement
  const [faces] = await Promise.all([facesOf(element), carryOver(element, copy)])
  copy.style.margin = '0'
  copy.style.position = 'static'
  const markup = new XMLSerializer().serializeToString(copy)
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><style>${faces}</style><foreignObject width="100%" height="100%">${markup}</foreignObject></svg>`

  const scale = Math.max(window.devicePixelRatio, MIN_WIDTH / width)
  const canvas = document.createElement('canvas')
  canvas.width = Math.round(width * scale)
  canvas.height = Math.round(height * scale)
  const context = canvas.getContext('2d')!
  requireReadable(context)
  const image = new Image()
  image.width = canvas.width
  image.height = canvas.height
  image.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(drawing)}`
  await image.decode()
  context.drawImage(image, 0, 0, canvas.width, canvas.height)
  return new Promise((resolve, reject) => {
    canvas.toBlob((blob) => (blob ? resolve(blob) : reject(new Error('No picture was drawn'))), 'image/png')
  })
}
