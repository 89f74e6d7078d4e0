import { router } from 'expo-router'
import * as openers from '@/navigation/modalRouteOpeners'
import { homeToOpen, launch, pathname, signInLearner } from './harness/app'
import { takeFaults } from './harness/faults'
import { find, until } from './harness/screen'
import { photograph } from './layout/photographer'

const nothing = () => {}
const answers = { onClose: nothing, onSkip: nothing, onSubmit: nothing }
const resume = { hasTeaching: true, activeSection: 'conversation', activeStarted: true }

beforeAll(async () => {
  await signInLearner()
  launch()
  await homeToOpen()
  // On a dark page the clock is white, and a sheet over it leaves it so.
  router.navigate('/story')
  await find('screen-story')
})

function present(open: openers.OpenModalRoute, contentProps: object) {
  const snapshot = { visible: true, contentProps } as never
  open({ getSnapshot: () => snapshot, subscribe: () => nothing, closeFromRouteDismiss: nothing })
}

test.each<[name: string, open: openers.OpenModalRoute, props: object]>([
  ['level', openers.openLevelSelectModalRoute, { ...answers, selectedLevel: 'beginner' }],
  ['close-confirm', openers.openSimulationCloseConfirmModalRoute, answers],
  ['exit-survey', openers.openSimulationExitSurveyModalRoute, answers],
  ['chat-survey', openers.openChatExitSurveyModalRoute, answers],
  ['pmf-survey', openers.openPmfSurveyModalRoute, answers],
  ['interview', openers.openPremiumInterviewModalRoute, answers],
  ['bookmarks', openers.openClipBookmarkModalRoute, { ...answers, items: [] }],
  ['resume', openers.openLessonResumeModalRoute, { ...answers, ...resume }],
  ['nps', openers.openNpsModalRoute, { ...answers, context: { type: 'lesson' } }],
])('the sheet "%s" can be read and reached', async (name, open, contentProps) => {
  present(open, contentProps)
  await until('the sheet', () => pathname() !== '/story')
  await photograph(`sheet-${name}`)
  router.back()
  await until('the page', () => pathname() === '/story')
})

test('a crash on a dark page leads to one on which the clock can be seen', async () => {
  present(openers.openNpsModalRoute, {})
  await find('error-screen')
  expect(takeFaults()).not.toEqual([])
  await photograph('error-screen')
})
