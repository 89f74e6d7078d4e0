import type { Page } from '@playwright/test'

const letterCard = (symbol: string) => ({
  screenType: 'letter_pronunciation',
  symbol,
  korean: symbol,
  english: 'syllable',
  pronunciation: 'ga',
})

export const streak = (page: Page) => ({
  celebration: page.getByTestId('screen-streak-share'),
  /** The number that has rolled into place, as a screen reader says it. */
  number: page.getByTestId('streak-share-number'),
  badge: page.getByTestId('learning-status-streak-label').filter({ visible: true }).first(),
  share: page.getByTestId('btn-streak-share-share'),
  shareCard: page.getByTestId('btn-streak-share-card'),
  leave: page.getByTestId('btn-streak-share-continue'),

  /** Opens a lesson of two letters, as the library hands it over to the screen that plays it. */
  async openShortLesson(id: string) {
    const payload = {
      lessonId: id,
      source: 'lesson_screen',
      preloadedLessonData: {
        id,
        lesson_number: 1,
        title: 'First letters',
        level: 1,
        korean_level: 'beginner',
        lesson_type: 'card',
        data: [letterCard('가'), letterCard('나')],
      },
    }
    await page.evaluate(
      ([key, value]) => localStorage.setItem(key!, value!),
      [
        `dede-vu-storage/dede-vu-route-payload:${id}`,
        `s:${JSON.stringify({ createdAt: Date.now(), payload })}`,
      ],
    )
    await page.goto(`/library/lesson-content?payloadId=${id}`)
  },

  /** From the end of a lesson to whatever follows its summary. */
  async leaveSummary() {
    await page.getByTestId('btn-course-item-completion-continue').click()
    await page.getByTestId('alphabet-progress-result-continue').click()
  },
})
