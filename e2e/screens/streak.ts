import { expect, type Page } from '@playwright/test'

export const streak = (page: Page) => ({
  celebration: page.getByTestId('screen-streak-share'),
  /** The number that has rolled into place, as a screen reader says it. */
  number: page.getByTestId('streak-share-number'),
  badge: page.getByTestId('learning-status-streak-label').filter({ visible: true }).first(),
  share: page.getByTestId('btn-streak-share-share'),
  shareCard: page.getByTestId('btn-streak-share-card'),
  leave: page.getByTestId('btn-streak-share-continue'),
  newTutor: page.getByTestId('streak-new-tutor').getByRole('button'),

  /** On some days a new tutor steps in between. */
  async goOn() {
    await expect(async () => {
      if (await this.celebration.isVisible())
        await ((await this.newTutor.isVisible()) ? this.newTutor : this.leave).click({ timeout: 1000 })
      await expect(this.celebration).toBeHidden({ timeout: 1000 })
    }).toPass({ timeout: 30_000 })
  },
})
