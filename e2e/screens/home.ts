import { expect, type Page } from '@playwright/test'
import { headersOf } from '../headersOf'
import { FIRST_EPISODE } from './drama'

export const home = (page: Page) => ({
  start: page.getByTestId('home-start-button'),
  level: page.getByTestId('learning-status-level').filter({ visible: true }),
  node: (id: string) => page.getByTestId(`home-path-node-${id}`).first(),
  startSelected: page.getByTestId('home-path-start-popover-button'),

  async open() {
    await page.goto('/home')
    await expect(this.start).toBeEnabled()
  },

  /** As another device would store it: the path's first film is watched, and its cards are done. */
  async finishFirstFilm({ access_token, user }: { access_token: string; user: { id: string } }) {
    const headers = headersOf(access_token)
    const cards = { user_id: user.id, content_type: 'drama_flash_card', content_id: FIRST_EPISODE }
    const answers = [
      await page.request.post('/rest/v1/rpc/mark_drama_episode_completed', {
        headers,
        data: { p_episode_id: FIRST_EPISODE },
      }),
      await page.request.post('/rest/v1/user_content_progress', {
        headers,
        data: { ...cards, status: 'completed' },
      }),
    ]
    for (const answer of answers) await expect(answer).toBeOK()
  },

  /** A word lesson comes next. */
  async reachFirstWords(session: { access_token: string; user: { id: string } }) {
    await this.finishFirstFilm(session)
    await this.open()
    await this.chooseLevel(1)
    await expect(this.start).toContainText('Voca')
  },

  async chooseLevel(number: number) {
    await this.level.click()
    await page.getByTestId(`level-${number}`).click()
    await expect(this.level).toContainText(`Lv.${number}`)
  },
})
