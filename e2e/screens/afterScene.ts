import type { Page } from '@playwright/test'

const visible = (page: Page, testId: string) => page.getByTestId(testId).filter({ visible: true })

/** What stands between a scene's teaching and its conversation. */
export const recap = (page: Page) => ({
  screen: visible(page, 'screen-teaching-completion'),
  listen: (index: number) => visible(page, `teaching-completion-item-audio-teaching-item-${index}`),
  back: visible(page, 'btn-teaching-completion-back'),
  start: visible(page, 'btn-teaching-completion-start-conversation'),
})

/** What follows a scene's conversation. */
export const summary = (page: Page) => ({
  screen: visible(page, 'screen-simulation-complete'),
  nextScene: visible(page, 'btn-simulation-complete-next-episode'),
  cards: visible(page, 'btn-simulation-complete-start-review'),
})

/** What follows an episode's whole conversation. */
export const result = (page: Page) => ({
  screen: visible(page, 'screen-simulation-result'),
  grade: visible(page, 'simulation-result-grade'),
  /** By the place of the line in the run. */
  listen: (index: number) => visible(page, `btn-simulation-result-prompt-${index}`),
  next: visible(page, 'btn-simulation-result-next'),
})
