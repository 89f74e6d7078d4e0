import { router } from 'expo-router'
import { homeToOpen, launch, rows, signInLearner } from './harness/app'
import { seen, tap, touch, until } from './harness/screen'
import { pullOutEarphones } from './native/audioOutput'
import { owner } from './native/permissions'
import { isListening, spoken } from './native/recognizer'

const WAYS_ON = [
  'btn-simulation-pronunciation-next',
  'simulation-pronunciation-coach-dismiss-layer',
  'scene-overlay-cta',
  'teaching-prep-tap-cta',
  'btn-simulation-option-1',
  'btn-streak-share-continue',
]

test('a scene comes to its end for whoever refuses the microphone, and however often the system stops it', async () => {
  await signInLearner()
  launch()
  await homeToOpen()
  owner.allows = false
  router.navigate('/library/video-simulation-list')
  await tap('simulation-card-do-min-life-1')
  await tap('btn-course-roadmap-item-1')
  await tap('btn-teaching-setup-meet')

  let tries = 0
  const playOn = () => {
    if (WAYS_ON.some((way) => touch(seen(way)))) return
    tries += 1
    touch(seen(`btn-simulation-pronunciation-${tries % 40 === 1 ? 'record' : 'skip'}`))
  }
  const interruptions = setInterval(pullOutEarphones, 2500)
  for (const goal of ['btn-teaching-completion-start-conversation', 'screen-simulation-complete']) {
    await until(goal, () => seen(goal) ?? void playOn(), { patience: 6 })
    touch(seen(goal))
  }
  clearInterval(interruptions)
  expect(tries).toBeGreaterThan(0)
  expect(isListening()).toBe(false)
  expect(spoken).toEqual([])
  const scene = 'user_content_progress?scene_id=eq.do-min-life-1-knock&status=eq.completed'
  await until('the backend to know', async () => (await rows(scene)).length)
})
