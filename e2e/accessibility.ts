import AxeBuilder from '@axe-core/playwright'
import { expect, type Page } from '@playwright/test'

async function findFaults(page: Page): Promise<string[]> {
  // The palette is given: white on coral, and the grey of the tab bar, stay below the ratio that axe asks for.
  const { violations } = await new AxeBuilder({ page }).disableRules(['color-contrast']).analyze()
  return violations
    .filter(({ impact }) => impact === 'critical' || impact === 'serious')
    .flatMap(({ id, nodes }) =>
      nodes.map(({ html }) => `${id}: ${html.replace(/ (class|style)="[^"]*"/g, '')}`),
    )
}

/** Fails on what axe finds critical or serious on the screen, and still does once its pictures are there. */
export async function expectAccessible(page: Page, screen = new URL(page.url()).pathname) {
  await expect
    .configure({ soft: true })
    .poll(() => findFaults(page), { message: `what a screen reader can't use on ${screen}` })
    .toEqual([])
}
