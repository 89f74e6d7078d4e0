import { expect, learnerSession, test } from '../fixtures'
import { scenarioEnds, shown, withTokens } from '../screens/qaLinks'

const GROUPS = 4
for (let group = 0; group < GROUPS; group += 1) {
  test(`every scenario ends on its screen (${group + 1} of ${GROUPS})`, async ({ page }) => {
    for (const [id, testId, text] of scenarioEnds.filter((_, place) => place % GROUPS === group)) {
      await page.goto(`/qa/${id}`)
      await expect(shown(page, testId, text), id).toBeVisible()
    }
  })
}

test('tokens sign in once, and serve again only while their session lasts', async ({ page, baseURL }) => {
  const link = withTokens('home.streak-share', await learnerSession(baseURL!))
  await page.goto(link)
  await shown(page, 'btn-streak-share-continue').click()
  await expect(shown(page, 'screen-home')).toBeVisible()
  await page.goto(link)
  await expect(shown(page, 'screen-streak-share')).toBeVisible()

  await page.goto('/qa/smoke.login')
  await expect(shown(page, 'btn-onboarding-start')).toBeVisible()
  await page.goto(link)
  await expect(shown(page, 'qa-route-failed')).toContainText('used before')
  await page.goto('/qa/home.streak-share')
  await expect(shown(page, 'qa-route-failed')).toContainText('requires non-anonymous bootstrap tokens')
})

test('a link chooses character, category and scene', async ({ page }) => {
  await page.goto('/qa/course.overview?character_key=min_ji&category_id=course-career')
  await expect(shown(page, 'course-overview-list')).toContainText('The Presentation Is Yours')
  await page.goto(
    '/qa/course.overview?character_key=do_min&auto_start_course_id=do-min-life-3&auto_start_course_item_id=do-min-life-3-delivered',
  )
  await expect(shown(page, 'btn-teaching-setup-meet')).toBeVisible()
})

test('a learner who could not be prepared fails the run', async ({ page, network }) => {
  await network.failEach(1, /\/rest\/v1\/user_reviews$/, {
    status: 403,
    json: { code: '42501', message: 'Refused' },
  })
  await page.goto('/qa/review.session')
  await expect(shown(page, 'qa-route-failed')).toContainText('Refused')
})
