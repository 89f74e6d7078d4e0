import { expect, type Page } from '@playwright/test'

export const home = (page: Page) => ({
  start: page.getByTestId('home-start-button'),
  level: page.getByTestId('learning-status-level').filter({ visible: true }),
  node: (id: string) => page.getByTestId(`home-path-node-${id}`).first(),
  startSelected: page.getByTestId('home-path-start-popover-button'),

  async open() {
    await page.goto('/home')
    await expect(this.start).toBeEnabled()
  },

  async chooseLevel(number: number) {
    await this.level.click()
    await page.getByTestId(`level-${number}`).click()
    await expect(this.level).toContainText(`Lv.${number}`)
  },
})
