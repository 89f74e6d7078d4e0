import { router } from 'expo-router'
import { homeToOpen, launch, rows, signInLearner } from './harness/app'
import { find, seen, tap, touch, until } from './harness/screen'
import { photograph } from './layout/photographer'
import { spoken } from './native/recognizer'
import { playUntil } from './screens/playUntil'
import { speakOrGoOn } from './screens/practice'

const waysOn = [
  'scene-overlay-cta',
  'teaching-prep-tap-cta',
  'btn-simulation-option-1',
  'btn-streak-share-continue',
]

const playOn = () => void (speakOrGoOn() || waysOn.some((way) => touch(seen(way))))
const teaching = {
  'teaching-start': 'teaching-prep-tap-cta',
  'teaching-practice': 'btn-simulation-pronunciation-record',
  'teaching-scored': 'btn-simulation-pronunciation-next',
}
const conversation = { 'scene-start': 'scene-overlay-cta', 'scene-options': 'btn-simulation-option-1' }

test('a scene leads from its teaching over the conversation to its summary', async () => {
  await signInLearner()
  launch()
  await homeToOpen()
  router.navigate('/library/video-simulation-list')
  await tap('simulation-card-do-min-life-1')
  await find('btn-course-roadmap-item-1')
  await photograph('roadmap')
  await tap('btn-course-roadmap-item-1')
  await find('btn-teaching-setup-meet')
  await photograph('teaching-setup')
  await tap('btn-teaching-setup-meet')
  await playUntil('btn-teaching-completion-start-conversation', playOn, teaching)
  const taught = spoken.length
  expect(taught).toBeGreaterThan(0)

  await tap('btn-teaching-completion-start-conversation')
  await playUntil('screen-simulation-complete', playOn, conversation)
  expect(spoken.length).toBeGreaterThan(taught)
  const scene = 'user_content_progress?scene_id=eq.do-min-life-1-knock&status=eq.completed'
  await until('the backend to know', async () => (await rows(scene)).length)
})
