import { readFileSync } from 'node:fs'
import { expect, type Page } from '@playwright/test'
import type { LessonItem } from '@/core/records/lesson'

type CardLesson = { id: string; title: string; category_id: string; data: LessonItem[] }

export const cardLessonContent: CardLesson[] = JSON.parse(readFileSync('supabase/seed/lessons.json', 'utf8'))

/** The library's list of card lessons. */
export const cardLessons = (page: Page) => ({
  cards: page.getByTestId(/^lesson-card-lesson-/).filter({ visible: true }),
  card: (id: string) => page.getByTestId(`lesson-card-${id}`),
  category: (id: string) => page.getByTestId(`lesson-category-${id}`),

  async open() {
    await page.goto('/library/lesson')
    await expect(this.cards.first()).toBeVisible()
  },

  /** A lesson with a video shows its sheet first. */
  async start(id: string) {
    const sheetButton = page.getByTestId('btn-lesson-start')
    const content = page.getByTestId('screen-lesson-content').filter({ visible: true })
    await this.card(id).click()
    await expect(sheetButton.or(content)).toBeVisible()
    if (await sheetButton.isVisible()) await sheetButton.click()
    await expect(content).toBeVisible()
  },
})
