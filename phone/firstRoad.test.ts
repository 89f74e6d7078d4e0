import { Platform } from 'react-native'
import { launch, pathname, rows, session } from './harness/app'
import { doubleTap, find, seen, tap, tapUntil, touch, until } from './harness/screen'
import { photograph } from './layout/photographer'
import { answerDialog } from './native/dialogs'
import { notificationPermission, planned } from './native/notifications'
import { spoken } from './native/recognizer'
import { playUntil } from './screens/playUntil'
import { speakOrGoOn } from './screens/practice'

const listenUntil = (next: string) => tapUntil(next, ['step-tutor-speech'])

async function answerOnboarding() {
  await find('btn-onboarding-start')
  await photograph('landing')
  await tap('btn-existing-account-sign-in')
  await find('sign-in-sheet')
  await photograph('sign-in-sheet')
  await tap('sign-in-backdrop')
  await tap('btn-onboarding-start')
  await find('step-tutor-speech')
  await photograph('onboarding-speech')
  await listenUntil('step-name')
  await photograph('onboarding-name')
  ;(await find('input-name')).props.onChangeText('Mina')
  await until('the name', () => seen('input-name')?.props.value === 'Mina')
  seen('input-name')!.props.onSubmitEditing()
  await listenUntil('step-motivation')
  await photograph('onboarding-motivation')
  await tapUntil('step-korean-level', ['option-motivation-kdrama_movie'])
  await photograph('onboarding-level')
  await tapUntil('step-tutor-speech', ['option-korean-level-absolute_beginner'])
  await listenUntil('step-age-group')
  await tapUntil('screen-drama-episode', [
    'option-age-group-20_29',
    'option-acquisition-friend',
    'option-study-context-commute',
    'option-daily-study-minutes-5',
  ])
}

const sights = {
  'episode-coach': 'drama-study-mode-coach',
  'episode-intro': 'story-choice-intro-swipe',
  'episode-choices': () => (seen('story-choice-intro-swipe') ? undefined : seen(/^drama-choice-card-/)),
  'episode-survey': 'btn-drama-completion-survey-smile',
  'episode-streak': 'btn-streak-share-continue',
  'episode-practice': 'btn-simulation-pronunciation-record',
  'episode-scored': 'btn-simulation-pronunciation-next',
}

const waysOn = [
  'drama-study-mode-coach',
  'drama-ai-continue-prompt-pill',
  /^drama-choice-card-/,
  'btn-drama-completion-survey-smile',
  'btn-streak-share-continue',
  'btn-simulation-complete-next-episode',
]

async function watchEpisode() {
  const step = () => {
    const intro = seen('story-choice-intro-swipe')
    // In place of the swipe.
    if (intro) return doubleTap(intro)
    if (!speakOrGoOn()) waysOn.some((way) => touch(seen(way)))
  }
  await playUntil('screen-simulation-complete', step, sights)
  await playUntil('screen-signup-gate', step)
}

test('a newcomer answers the questions, speaks in the first episode and takes a test account', async () => {
  notificationPermission.allow()
  launch()
  await answerOnboarding()
  await watchEpisode()
  expect(spoken).not.toEqual([])

  const { user } = session()
  expect(user.is_anonymous).toBe(true)
  await tap(Platform.OS === 'ios' ? 'btn-link-apple' : 'btn-link-google')
  await until('the test accounts', () => answerDialog('Somebody new'))
  await until('the home tab', () => pathname() === '/home' && seen('home-start-button'))
  expect(session().user).toMatchObject({ id: user.id, is_anonymous: false })

  await until('the episode to be kept', async () => (await rows('user_drama_episode_progress')).length)
  await until('the profile', async () => (await rows('user_profiles'))[0]?.onboarding_completed)
  expect(await rows('user_profiles?select=display_name,korean_level')).toEqual([
    { display_name: 'Mina', korean_level: 'absolute_beginner' },
  ])
  await until('the reminders', () => planned.size)
})
