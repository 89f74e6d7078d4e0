import { homeToOpen, launch, procedure, signInLearner } from './harness/app'
import { find, seen, tap, touch, until } from './harness/screen'
import { photograph } from './layout/photographer'
import { heard } from './native/audio'
import { isListening, spoken } from './native/recognizer'
import { playUntil } from './screens/playUntil'

test('a call rings, is spoken to its report and is counted', async () => {
  await signInLearner()
  launch()
  await homeToOpen()
  await tap('tab-chat')
  await tap('chat-list-call-do-min-audition')
  await find('fake-incoming-accept')
  await photograph('call-ringing')
  await tap('fake-incoming-accept')

  const speak = () => {
    if (isListening()) return
    const hasChosen = seen('call-practice-skip')
    touch(seen(hasChosen ? 'call-practice-record-button' : 'call-practice-choice-0'))
  }
  const sights = { 'call-choices': 'call-practice-choice-0', 'call-speaking': 'call-practice-record-button' }
  await playUntil('call-practice-report', speak, sights)
  expect(spoken.length).toBeGreaterThan(1)
  expect(heard.length).toBeGreaterThan(spoken.length)
  await tap('call-practice-done')
  await find('call-end-intro-cta')
  await photograph('call-end')
  const chat = { p_session_id: 'do-min-audition', p_timezone: 'UTC' }
  await until(
    'the backend to know',
    async () => (await procedure('get_call_practice_state', chat))[0].character_completed_calls,
  )
})
