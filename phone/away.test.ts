import { router } from 'expo-router'
import { wait } from '@/core/wait'
import { homeToOpen, launch, signInLearner } from './harness/app'
import { find, seen, tap, tapUntil, touch, until } from './harness/screen'
import { heard } from './native/audio'
import { leaveApp, returnToApp } from './native/lifecycle'
import { Playback } from './native/playback'

beforeAll(async () => {
  await signInLearner()
  launch()
  await homeToOpen()
})

/** Away for longer than any sound is waited for. Then what was due is heard. */
async function beAway() {
  leaveApp()
  // An iPhone tells the script first, and then pauses the players.
  await wait(400)
  const before = heard.length
  for (let looks = 0; looks < 40; looks += 1) {
    expect([...Playback.alive].filter(({ isHeard }) => isHeard)).toEqual([])
    await wait(100)
  }
  expect(heard.length).toBe(before)
  returnToApp()
  await until('the sound that was due', () => heard.length > before)
}

test('a call waits for whoever has left it, and goes on where it was', async () => {
  await tap('tab-chat')
  // On a busy machine the list may take longer than a learner is asked to wait.
  await tapUntil('chat-list-call-do-min-audition', ['btn-chat-list-retry'])
  await tap('chat-list-call-do-min-audition')
  await tap('fake-incoming-accept')
  await find('screen-call-practice')
  const beginnings = heard.length
  await beAway()
  await find('call-practice-choice-0')
  expect(heard.length).toBeGreaterThan(beginnings)
  await until('the end', () => seen('call-practice-done') ?? void touch(seen('call-practice-end')))
  await tap('call-practice-done')
})

test('so does a card that opens', async () => {
  router.navigate('/library/lesson')
  await tap('lesson-card-lesson-cafe')
  await tapUntil('screen-lesson-content', ['btn-lesson-start'])
  await beAway()
  router.dismissTo('/home')
})

test('and the sample of a practice, before the microphone opens', async () => {
  router.navigate('/library/video-simulation-list')
  await tap('simulation-card-do-min-life-1')
  await tap('btn-course-roadmap-item-1')
  await tap('btn-teaching-setup-meet')
  const ways = ['scene-overlay-cta', 'teaching-prep-tap-cta']
  await until(
    'the practice',
    () => seen('modal-simulation-pronunciation') ?? void ways.some((way) => touch(seen(way))),
    { patience: 4 },
  )
  await beAway()
  await find('btn-simulation-pronunciation-record')
})
