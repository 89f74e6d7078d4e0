import { expect, type Page } from '@playwright/test'
import { headersOf } from '../headersOf'

type Section = 'teaching' | 'conversation' | 'flashcards'

/** The course overview, a course's roadmap and the sheet that asks where to go on in a scene. */
export const courses = (page: Page) => {
  const screen = page.getByTestId('screen-course-roadmap').filter({ visible: true })
  const chapter = (courseId: string) => screen.getByTestId(`course-chapter-${courseId}`)
  return {
    screen,
    chapter,
    list: screen.getByTestId('course-overview-list'),
    footer: screen.getByTestId('course-all-completed'),
    tab: (name: string) => screen.getByRole('tab', { name }),
    /** Counted from 1; in the overview, of one course. */
    item: (place: number, courseId?: string) =>
      (courseId ? chapter(courseId) : screen).getByTestId(`btn-course-roadmap-item-${place}`),
    section: (name: Section) => page.getByTestId(`lesson-resume-${name}`),

    async open() {
      await page.goto('/library/tabs/roleplay')
      await expect(this.list).toBeVisible({ timeout: 30_000 })
    },
  }
}

type Session = { access_token: string; user: { id: string } }
type SceneRow = { status: string; metadata: Record<string, unknown> }

/** What the backend holds of a learner, read and written with their own rights. */
export const learnerRows = (page: Page, { access_token, user }: Session) => {
  const headers = headersOf(access_token)
  const progress = '/rest/v1/user_content_progress'
  const add = async (row: object) =>
    expect(await page.request.post(progress, { headers, data: { user_id: user.id, ...row } })).toBeOK()
  return {
    changeProfile: async (data: object) =>
      expect(await page.request.patch(`/rest/v1/user_profiles?id=eq.${user.id}`, { headers, data })).toBeOK(),

    addScene: (sceneId: string, row: SceneRow) =>
      add({ content_type: 'simulation_card', content_id: `sim_card:${sceneId}`, scene_id: sceneId, ...row }),

    addFullScene: (videoId: string) =>
      add({ content_type: 'simulation', content_id: videoId, status: 'completed' }),

    async scene(sceneId: string): Promise<SceneRow | undefined> {
      const rows = await page.request.get(`${progress}?select=status,metadata&scene_id=eq.${sceneId}`, {
        headers,
      })
      return (await rows.json())[0]
    },
  }
}
