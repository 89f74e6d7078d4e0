import { router } from 'expo-router'
import { wait } from '@/core/wait'
import word from '../supabase/seed/word_media.json'
import {
  goHome,
  homeToOpen,
  insert,
  launch,
  pathname,
  procedure,
  session,
  signInLearner,
} from './harness/app'
import { closeModal, find, swipeBack, type Target, tap, tapUntil } from './harness/screen'
import { photograph } from './layout/photographer'
import { answerDialog } from './native/dialogs'

beforeAll(async () => {
  await signInLearner()
  const review = { user_id: session().user.id, word_media_key: word[0]!.storage_key, srs_stage: 1 }
  await insert('user_reviews', { ...review, next_review_at: '2020-01-01T00:00:00Z' })
  // The third day in a row brings a new tutor.
  for (const daysAgo of [2, 1, 0]) await procedure('record_ending', { p_time_zone: 'UTC' }, daysAgo)
  launch()
  await homeToOpen()
})

test('a swipe leads back from a page, but throws no review away', async () => {
  await tap('tab-me')
  await tap('btn-settings')
  await find('screen-profile')
  swipeBack()
  await tap('start-review-button')
  await find('btn-pronunciation-record')
  swipeBack()
  await wait(300)
  expect(pathname()).toBe('/me/review-session')
})

const room = '/chat?sessionId=do-min-audition'
const episode = '/library/drama/seoul-first-night/episode/seoul-first-night-1'

const confirm = () => void answerDialog('Continue')

/** Each step touches one thing or the other until something opens. */
test.each<[address: string, steps: [touched: Target[], opened: string][]]>([
  ['/me/review-session', [[[], 'btn-pronunciation-record']]],
  ['/home', [[[/^home-path-node-/], 'home-path-start-popover-button']]],
  ['/me/streak-detail', [[[], 'streak-calendar-day-1']]],
  ['/me/streak-share', [[[], 'streak-new-tutor']]],
  ['/me/streak-share', [[['btn-streak-share-share'], 'streak-share-sheet']]],
  ['/me/streak-share', [[[/^streak-milestone-/], 'streak-milestone-preview']]],
  ['/me/profile', [[['btn-edit-name'], 'edit-name']]],
  ['/me/profile', [[[confirm, 'btn-delete-account'], 'btn-delete-account-confirm']]],
  [
    '/library/tabs/voca',
    [
      [['library-first-visit-alphabet'], 'alphabet-letter-card-ㅏ'],
      [['library-tabs-voca'], 'library-voca-day-1'],
    ],
  ],
  ['/library/tabs/roleplay', [[['character-avatar'], 'character-picker']]],
  [
    '/chat',
    [
      [
        ['chat-format-survey-confirm', 'chat-format-survey-story', 'story-request-card'],
        'story-request-modal',
      ],
    ],
  ],
  ['/chat', [[[], 'chat-section-characters']]],
  [
    room,
    [
      [['chat-suggestion'], 'chat-mode-sheet'],
      [['btn-chat-writing'], 'chat-writing'],
    ],
  ],
  [room, [[['btn-chat-speaking', 'chat-suggestion', 'chat-mode-speaking'], 'chat-speaking']]],
  [
    room,
    [
      [['chat-room-schedule-call-button'], 'chat-call-schedule'],
      [['chat-call-schedule-day-1'], 'chat-call-schedule-time-input-1'],
      [['chat-call-schedule-time-input-1'], 'chat-call-schedule-time-picker-done'],
    ],
  ],
  ['/library/tabs/clip', [[[], 'clip-guide']]],
  ['/library/tabs/clip', [[['subtitle-word'], 'subtitle-meaning']]],
  ['/library/tabs/clip', [[['btn-subtitle-speak'], 'clip-pronunciation']]],
  ['/explore?showFreeTutoringModal=true', [[[], 'free-tutoring']]],
  ['/library/tabs/clip', [[['clip-filter-trigger'], 'clip-filter-menu']]],
  ['/library/tabs/clip', [[['btn-clip-speed'], 'clip-speed-picker']]],
  [
    '/library/lesson',
    [[['lesson-card-lesson-first-word', 'lesson-settings-button'], 'lesson-settings-sheet']],
  ],
  [
    episode,
    [
      [['drama-study-mode-coach'], 'drama-karaoke-notes-button'],
      [['drama-karaoke-notes-button'], 'drama-line-notes-sheet'],
    ],
  ],
  [episode, [[['drama-player-settings-button'], 'playback-settings-sheet']]],
])('%s and what opens over it', async (address, steps) => {
  router.navigate(address as never)
  for (const [touched, opened] of steps) {
    await tapUntil(opened, touched)
    await photograph(opened)
  }
  for (const _step of steps) closeModal()
  await goHome()
})
