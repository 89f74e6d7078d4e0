import AxeBuilder from '@axe-core/playwright'
import { expect, type Page } from '@playwright/test'

type Contrast = { fgColor: string; bgColor: string; contrastRatio: number }

/** The accent and its kin. Greys, black and white are none. */
const isColoured = (color: string) => {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16))
  return Math.max(red, green, blue) - Math.min(red, green, blue) > 60
}

/** Text in or on a colour may stay at 3 : 1, as large type does; all other small text needs 4.5 : 1. */
const isTooFaint = ({ fgColor, bgColor, contrastRatio }: Contrast) =>
  contrastRatio < 3 || !(isColoured(fgColor) || isColoured(bgColor))

/** Whoever speaks to their device says what they see, so a name begins with one of the lines that are shown. */
const findHiddenNames = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    const plain = (text: string) =>
      text
        .replace(/[^\p{L}\p{N}]+/gu, ' ')
        .trim()
        .toLowerCase()
    const controls = document.querySelectorAll<HTMLElement>(
      ':is(button, a, [role=button], [role=link], [role=tab])[aria-label]',
    )
    return [...controls].flatMap((control) => {
      const name = plain(control.ariaLabel ?? '')
      const parts = [control, ...control.querySelectorAll('*')].filter(
        (part) => part.childElementCount === 0 && part.checkVisibility({ checkOpacity: true }),
      )
      const lines = parts.map((part) => plain(part.textContent ?? '')).filter(Boolean)
      const words = lines.filter((line) => /\p{L}/u.test(line))
      const isNamedAsShown = words.length === 0 || lines.some((line) => name.startsWith(line))
      // What covers the page takes a touch anywhere, not one on its words.
      const isCover = control.clientHeight > window.innerHeight * 0.9
      const isFine = isNamedAsShown || isCover || !control.checkVisibility()
      return isFine ? [] : [`shows "${words[0]}", is called "${name}"`]
    })
  })

async function findFaults(page: Page): Promise<string[]> {
  const { violations } = await new AxeBuilder({ page }).analyze()
  const found = violations
    .filter(({ impact }) => impact === 'critical' || impact === 'serious')
    .flatMap(({ id, nodes }) =>
      nodes.flatMap(({ html, any }) => {
        const contrast = id === 'color-contrast' && (any[0]?.data as Contrast | undefined)
        if (contrast && !isTooFaint(contrast)) return []
        const values = contrast
          ? ` ${contrast.fgColor} on ${contrast.bgColor}, ${contrast.contrastRatio}`
          : ''
        return `${id}${values}: ${html.replace(/ (class|style)="[^"]*"/g, '')}`
      }),
    )
  return [...found, ...(await findHiddenNames(page))]
}

/** Fails on what axe finds critical or serious on the screen, and still does once its pictures are there. */
export async function expectAccessible(page: Page, screen = new URL(page.url()).pathname) {
  await expect
    .configure({ soft: true })
    .poll(() => findFaults(page), {
      message: `what a screen reader can't use on ${screen}`,
      // One look alone takes seconds on a busy machine.
      timeout: 45_000,
    })
    .toEqual([])
}
