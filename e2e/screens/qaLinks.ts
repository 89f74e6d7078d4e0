import type { Page } from '@playwright/test'

/** Where each scenario that needs no tokens ends: a test id, and a text in it. */
export const scenarioEnds: [id: string, testId: string, text?: string | RegExp][] = [
  ['smoke.login', 'btn-onboarding-start'],
  ['onboarding.full', 'step-tutor-speech'],
  ['onboarding.fresh', 'btn-onboarding-start'],
  ['dev.hangul-tracing', 'hangul-tracing-surface'],
  ['dev.library-alphabet', 'alphabet-letter-card-ㄱ'],
  ['review.session', 'review-place', '1'],
  ['course.overview', 'course-overview-list', 'Episode 1'],
  ['course.lesson-content', 'screen-lesson-content', /[가-힣]/],
  ['course.flash-card-dev', 'screen-lesson-content', 'Thank you'],
  ['course.character-ordering-8', 'screen-lesson-content', '볶'],
  ['course.pronunciation-card', 'screen-lesson-content', 'Practice pronunciation'],
  ['course.pronunciation-card-correct', 'screen-lesson-content', 'Score: 100'],
  ['course.pronunciation-card-incorrect', 'screen-lesson-content', 'Score: 42'],
  ['course.roadmap-simulation', 'btn-teaching-setup-meet'],
  ['course.video-simulation', 'teaching-prep-tap-cta'],
  ['course.teaching-session-entry', 'btn-teaching-setup-meet'],
  ['course.teaching-complete', 'screen-teaching-completion', /[가-힣]/],
  ['course.simulation-complete', 'btn-simulation-complete-start-review'],
]

export const shown = (page: Page, testId: string, hasText?: string | RegExp) =>
  page.getByTestId(testId).filter({ visible: true, hasText }).first()

export const withTokens = (id: string, session: { access_token: string; refresh_token: string }) =>
  `/qa/${id}?access_token=${session.access_token}&refresh_token=${session.refresh_token}`
