import type { Page } from '@playwright/test'

export const streak = (page: Page) => ({
  celebration: page.getByTestId('screen-streak-share'),
  /** The number that has rolled into place, as a screen reader says it. */
  number: page.getByTestId('streak-share-number'),
  badge: page.getByTestId('learning-status-streak-label').filter({ visible: true }).first(),
  share: page.getByTestId('btn-streak-share-share'),
  shareCard: page.getByTestId('btn-streak-share-card'),
  leave: page.getByTestId('btn-streak-share-continue'),
})
