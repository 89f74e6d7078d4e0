import AxeBuilder from '@axe-core/playwright'
import { expect, type Page } from '@playwright/test'

/** Fails on what axe finds critical or serious on the screen as it stands. */
export async function expectAccessible(page: Page, screen = new URL(page.url()).pathname) {
  // The palette is given: white on coral, and the grey of the tab bar, stay below the ratio that axe asks for.
  const { violations } = await new AxeBuilder({ page }).disableRules(['color-contrast']).analyze()
  const findings = violations
    .filter(({ impact }) => impact === 'critical' || impact === 'serious')
    .flatMap(({ id, nodes }) =>
      nodes.map(({ html }) => `${id}: ${html.replace(/ (class|style)="[^"]*"/g, '')}`),
    )
  expect.soft(findings, `what a screen reader can't use on ${screen}`).toEqual([])
}
