import { expect, type Page } from '@playwright/test'

export const landing = (page: Page) => ({
  screen: page.getByTestId('screen-login'),
  start: page.getByTestId('btn-onboarding-start'),
  signInLink: page.getByTestId('btn-existing-account-sign-in'),
  google: page.getByTestId('btn-sign-in-google'),

  async open() {
    await page.goto('/')
    await expect(this.start).toBeVisible()
  },
})
