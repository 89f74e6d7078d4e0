import { readFileSync } from 'node:fs'
import { expect, type Page } from '@playwright/test'
import { headersOf } from '../headersOf'

type Session = { access_token: string; user: { id: string } }
type Word = { storage_key: string; word_kor: string; media_type: 'word' | 'sentence' }

const visible = (page: Page, testId: string) => page.getByTestId(testId).filter({ visible: true })

export const seededWords: Word[] = JSON.parse(readFileSync('supabase/seed/word_media.json', 'utf8'))

/** The learner's own page. */
export const me = (page: Page) => ({
  card: visible(page, 'review-card'),
  start: visible(page, 'start-review-button'),
  words: visible(page, 'total-words'),
  phrases: visible(page, 'total-phrases'),
  today: visible(page, 'week-today'),
  settings: visible(page, 'btn-settings'),
})

export const review = (page: Page) => ({
  place: visible(page, 'review-place'),
  blanks: visible(page, 'pronunciation-masked'),
  record: visible(page, 'btn-pronunciation-record'),
  cantSpeak: visible(page, 'btn-pronunciation-assessment-skip'),
  next: visible(page, 'btn-review-next'),
  keepGoing: visible(page, 'btn-review-keep-going'),
  done: visible(page, 'btn-review-done'),

  /** Without a recogniser: passes over the items from one place to the batch's end. */
  async skip(from: number, total: number) {
    for (let place = from; place <= total; place++) {
      await expect(this.place).toHaveText(`${place}/${total}`)
      await this.cantSpeak.click()
    }
  },
})

/** The learner's reviews in the backend. */
export function reviewRows(page: Page, session: Session) {
  const headers = headersOf(session.access_token)
  return {
    /** Long due, in this order. */
    async add(reviews: [Word, number][]) {
      const data = reviews.map(([word, stage], place) => ({
        user_id: session.user.id,
        word_media_key: word.storage_key,
        srs_stage: stage,
        next_review_at: new Date(2020, 0, 1 + place).toISOString(),
      }))
      expect((await page.request.post('/rest/v1/user_reviews', { headers, data })).status()).toBe(201)
    },
    async stages(): Promise<number[]> {
      const answer = await page.request.get('/rest/v1/user_reviews?select=srs_stage&order=srs_stage', {
        headers,
      })
      return (await answer.json()).map(({ srs_stage }: { srs_stage: number }) => srs_stage)
    },
  }
}
