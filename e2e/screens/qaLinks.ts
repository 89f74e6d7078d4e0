import type { Locator, Page } from '@playwright/test'

const visible = (page: Page, testId: string) => page.getByTestId(testId).filter({ visible: true })
const saying = (testId: string, text: string | RegExp) => (page: Page) =>
  visible(page, testId).filter({ hasText: text })
const showing = (testId: string) => (page: Page) => visible(page, testId)

/** Where each scenario that needs no tokens ends. */
export const scenarioEnds: Record<string, (page: Page) => Locator> = {
  'smoke.login': showing('btn-onboarding-start'),
  'onboarding.full': showing('step-tutor-speech'),
  'onboarding.fresh': showing('btn-onboarding-start'),
  'dev.hangul-tracing': showing('hangul-tracing-surface'),
  'dev.library-alphabet': showing('alphabet-letter-card-ㄱ'),
  'review.session': showing('screen-review-session'),
  'course.overview': saying('screen-course-roadmap', /./),
  'course.lesson-content': saying('screen-lesson-content', /[가-힣]/),
  'course.flash-card-dev': saying('screen-lesson-content', 'Thank you'),
  'course.character-ordering-8': saying('screen-lesson-content', '볶'),
  'course.pronunciation-card': saying('qa-pronunciation-card-screen', 'Hello'),
  'course.pronunciation-card-correct': saying('qa-pronunciation-card-screen', 'Hello'),
  'course.pronunciation-card-incorrect': saying('qa-pronunciation-card-screen', 'Hello'),
  'course.roadmap-simulation': showing('screen-video-simulation'),
  'course.video-simulation': showing('screen-video-simulation'),
  'course.teaching-session-entry': showing('screen-video-simulation'),
  'course.teaching-complete': showing('btn-teaching-completion-start-conversation'),
  'course.simulation-complete': showing('btn-simulation-complete-start-review'),
}

export const withTokens = (id: string, session: { access_token: string; refresh_token: string }) =>
  `/qa/${id}?access_token=${session.access_token}&refresh_token=${session.refresh_token}`
