import { act, fireEvent, render, screen } from '@testing-library/react'
import { type ComponentType, type ReactNode, useState } from 'react'
import { BackHandler } from 'react-native'
import '@/core/i18n'
import { MMKVStorageService } from '@/core/mmkvStorageService'
import { ChatExitSurveyModal } from '@/feedback/ChatExitSurveyModal'
import { ChatFormatSurveyModal } from '@/feedback/ChatFormatSurveyModal'
import { DramaCompletionSurveyModal } from '@/feedback/DramaCompletionSurveyModal'
import { NpsProvider, useNps } from '@/feedback/NpsProvider'
import { PmfSurveyProvider, usePmfSurvey } from '@/feedback/PmfSurveyProvider'
import { SimulationExitSurveyModal } from '@/feedback/SimulationExitSurveyModal'
import { useChatExitSurvey } from '@/feedback/useChatExitSurvey'
import { useChatFormatSurvey } from '@/feedback/useChatFormatSurvey'
import { recorded } from '@/platform/analytics/fake'
import { asyncStore } from '@/platform/asyncStore'
import { APP_FRAME_ID } from '@/platform/modal/appFrameId'
import { scripts } from '@/platform/scripts'
import { ChatExitSurveyModalRoute } from './ChatExitSurveyModalRoute'
import { NpsModalRoute } from './NpsModalRoute'
import { PmfSurveyModalRoute } from './PmfSurveyModalRoute'

type Address = { pathname: string; params: object }
const mockStack = { top: null as Address | null, show: (_top: Address | null) => {} }
const mockLeave = () => mockStack.show(null)
jest.mock('expo-router', () => ({
  router: { push: (address: Address) => mockStack.show(address) },
  useLocalSearchParams: () => mockStack.top?.params,
  useIsFocused: () => true,
}))
jest.mock('./useLeaveRoute', () => ({ useLeaveRoute: () => mockLeave }))
jest.mock('@/platform/analytics', () => require('@/platform/analytics/fake'))
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }))

const ROUTES: Record<string, ComponentType> = {
  '/chat-exit-survey-modal': ChatExitSurveyModalRoute,
  '/nps-modal': NpsModalRoute,
  '/pmf-survey-modal': PmfSurveyModalRoute,
}

function App({ children }: { children: ReactNode }) {
  const [top, show] = useState<Address | null>(null)
  Object.assign(mockStack, { top, show })
  const Route = top && ROUTES[top.pathname]
  return (
    <>
      {children}
      {Route && <Route />}
    </>
  )
}

const onLeave = jest.fn()
function Room() {
  const { requestExit, survey } = useChatExitSurvey({ trackingProperties: { room: 'a' }, onLeave })
  return (
    <>
      <button type="button" data-testid="btn-chat-exit-survey-exit" onClick={requestExit} />
      <ChatExitSurveyModal {...survey} />
    </>
  )
}

const List = ({ userId }: { userId: string }) => <ChatFormatSurveyModal {...useChatFormatSurvey(userId)} />

const onDismiss = jest.fn()
function Finished() {
  const { triggerNps } = useNps()
  const scene = { type: 'simulation_card', courseId: 'c', courseTitle: 'Seoul', courseItemTitle: 'Café' }
  return <button type="button" data-testid="btn-nps-open" onClick={() => triggerNps(scene, onDismiss)} />
}

function Tabs() {
  const { showPmfSurvey } = usePmfSurvey()
  return <button type="button" data-testid="btn-pmf-survey-open" onClick={() => showPmfSurvey(3)} />
}

const backHandlers = new Set<() => unknown>()
const settle = () => act(() => jest.advanceTimersByTimeAsync(1500))
const show = (children: ReactNode) => render(children, { wrapper: App })
const events = () => recorded.events.map(({ event, properties }) => ({ event, ...properties }))

/** A step is the end of a test id (several joined by "+" follow at once), "system back", or a quoted text to write. */
async function play(prefix: string, steps: string[]) {
  for (const step of steps) {
    await settle()
    if (step === 'system back') act(() => void ([...backHandlers].at(-1) ?? mockLeave)())
    else if (step.startsWith('"'))
      fireEvent.change(screen.getByRole('textbox'), { target: { value: JSON.parse(step) } })
    else for (const id of step.split('+')) fireEvent.click(screen.getByTestId(`${prefix}-${id}`))
  }
  await settle()
  await settle()
}

/** Each test has a day of its own: no survey comes right behind another. */
let day = 0
beforeEach(() => {
  day += 1
  jest.useFakeTimers({ now: new Date(2027, 0, day, 23) })
  jest.restoreAllMocks()
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_name, handler) => {
    backHandlers.add(handler as () => unknown)
    return { remove: () => backHandlers.delete(handler as () => unknown) }
  })
  onDismiss.mockClear()
  localStorage.clear()
  recorded.events.length = 0
  document.body.id = APP_FRAME_ID
})

describe('leaving early', () => {
  const noSupport = { reaction: null, requestedSupport: null, requestedSupportLabel: null }
  test.each<[string[], unknown[]]>([
    [
      ['confirm', 'reason-3', 'confirm+confirm+skip'],
      [{ ...noSupport, reason: 'The conversation is boring', reasonIndex: 3 }],
    ],
    [
      [
        'reason-0',
        'confirm',
        'requested-support-1',
        'support-back',
        'confirm',
        'confirm',
        'requested-support-3',
        'confirm',
      ],
      [
        {
          reaction: null,
          reason: 'I need more basic, structured lessons first',
          reasonIndex: 0,
          requestedSupport: 'context_preview',
          requestedSupportLabel: 'Understand the situation first',
        },
      ],
    ],
    [
      ['reason-4', '"  "', 'confirm', '" slower "', 'confirm'],
      [{ ...noSupport, reason: 'Other: slower', reasonIndex: 4 }],
    ],
    [['reason-1', 'reason-4', '"slower"', 'other-back', 'confirm'], []],
    [['skip+skip', 'system back'], ['skip']],
    [['reason-1', 'system back'], ['skip']],
  ])('%j', async (steps, expected) => {
    const answers: unknown[] = []
    show(
      <SimulationExitSurveyModal
        visible
        onSubmit={(one) => answers.push(one)}
        onSkip={() => answers.push('skip')}
      />,
    )
    await play('btn-simulation-exit', steps)
    expect(answers).toEqual(expected)
  })

  test('a host that is leaving hears nothing more', async () => {
    const answer = jest.fn()
    show(<SimulationExitSurveyModal visible isExiting onSubmit={answer} onSkip={answer} />)
    await play('btn-simulation-exit', ['reason-1', 'confirm', 'skip', 'system back'])
    expect(answer).not.toHaveBeenCalled()
  })

  test.each([
    [false, 'Why are you leaving?'],
    [true, 'What could be better?'],
  ])('after the end (%j) it asks "%s"', (hasFinished, question) => {
    show(
      <SimulationExitSurveyModal visible hasFinished={hasFinished} onSubmit={jest.fn()} onSkip={jest.fn()} />,
    )
    expect(screen.getByRole('dialog', { name: question })).toBeTruthy()
    expect(screen.getByRole('radiogroup', { name: question })).toBeTruthy()
  })
})

test.each<[string[], unknown]>([
  [['meh', 'option-2', 'options-back', 'smile+smile', 'backdrop'], { rating: 'smile' }],
  [
    ['frown', 'submit', 'option-0', 'option-1', 'submit'],
    { rating: 'frown', reasonIndex: 1, reason: 'Korean felt too difficult' },
  ],
  [['backdrop+backdrop'], 'skip'],
  [['meh', 'system back'], 'skip'],
])('after an episode: %j', async (steps, expected) => {
  const answers: unknown[] = []
  show(
    <DramaCompletionSurveyModal
      visible
      onSubmit={(one) => answers.push(one)}
      onSkip={() => answers.push('skip')}
    />,
  )
  await play('btn-drama-completion-survey', steps)
  expect(answers).toEqual([expected])
})

describe('leaving a chat', () => {
  const leave = async (...steps: string[]) => {
    onLeave.mockClear()
    recorded.events.length = 0
    const room = show(<Room />)
    await play('btn-chat-exit-survey', ['exit+exit', ...steps])
    room.unmount()
    expect(onLeave).toHaveBeenCalledTimes(1)
    return events()
  }
  const submit = { event: 'chat_session:exit_survey_submit', has_comment: false, comment: null }

  test.each<[string[], object]>([
    [['smile+smile'], { ...submit, rating: 'smile', reason: null, reason_index: null }],
    [['meh', 'option-4', 'submit'], { ...submit, rating: 'meh', reason: 'Other', reason_index: 4 }],
    [['frown', 'system back'], { event: 'chat_session:exit_survey_skip' }],
  ])('%j, and not again before midnight', async (steps, answer) => {
    const asked = [
      { event: 'chat_session:exit_survey_view', room: 'a' },
      { ...answer, room: 'a' },
    ]
    expect(await leave(...steps)).toEqual(asked)
    expect(await leave()).toEqual([])
    jest.advanceTimersByTime(3_600_000)
    expect(await leave(...steps)).toEqual(asked)
  })

  test.each<['get' | 'set', string, () => Promise<never>, string[]]>([
    ['get', 'fails', () => Promise.reject(new Error('Broken')), []],
    ['get', 'hangs', () => new Promise(() => {}), []],
    ['set', 'fails', () => Promise.reject(new Error('Full')), ['smile']],
    ['set', 'hangs', () => new Promise(() => {}), ['smile']],
  ])('the room is left although the store’s %s %s', async (call, _how, answer, steps) => {
    jest.spyOn(asyncStore, call).mockImplementation(answer)
    await leave(...steps)
  })

  test('nobody is asked while a browser has yet to fetch the question', async () => {
    jest.spyOn(scripts, 'hasAll').mockReturnValue(false)
    expect(await leave()).toEqual([])
  })
})

test('leaving a chat brings one question, and the next visit to the list the other', async () => {
  const room = show(<Room />)
  await play('btn-chat-exit-survey', ['exit', 'smile'])
  room.unmount()
  const isAsked = async () => {
    const list = show(<List userId="siyun" />)
    await settle()
    const questions = screen.queryAllByRole('radiogroup', { hidden: true })
    list.unmount()
    return questions.length > 0
  }
  expect(await isAsked()).toBe(false)
  jest.advanceTimersByTime(60_000)
  expect(await isAsked()).toBe(true)
})

describe('the kind of chat', () => {
  const answersOf = async (userId: string) => {
    jest.advanceTimersByTime(60_000)
    const list = show(<List userId={userId} />)
    await settle()
    const answers = screen
      .queryAllByRole('radio', { hidden: true })
      .map((answer) => answer.dataset.testid?.split('-').at(-1))
    list.unmount()
    return answers
  }

  test('is asked in the order once drawn, until this learner has answered', async () => {
    const random = jest.spyOn(Math, 'random').mockReturnValue(0.5)
    expect(await answersOf('mina')).toEqual(['story', 'character'])
    random.mockReturnValue(0.49)
    recorded.events.length = 0
    jest.advanceTimersByTime(60_000)
    const list = show(<List userId="mina" />)
    await play('chat-format-survey', ['confirm', 'system back', 'story', 'character', 'confirm'])
    const order = {
      $screen_name: 'ChatList',
      option_order: 'story_first',
      first_choice: 'story_chat',
      survey_user_scope: 'user',
    }
    expect(events()).toEqual([
      { event: 'chat_list:format_survey_view', ...order },
      { event: 'chat_list:format_survey_submit', ...order, choice: 'character_chat' },
    ])
    list.unmount()
    expect(await answersOf('mina')).toEqual([])
    expect(await answersOf('jun')).toEqual(['character', 'story'])
    await MMKVStorageService.setItem('chat_format_survey_v1', 'story_chat')
    expect(await answersOf('jun')).toEqual([])
  })
})

test.each<[string[], object]>([
  [
    ['score-10', 'submit', 'length-just_right', 'submit+submit'],
    { event: 'nps_flow:submit', score: 10, lesson_length: 'just_right' },
  ],
  [
    ['score-10', 'length-too_long', 'submit', '" "', 'feedback-submit'],
    { event: 'nps_flow:submit', score: 10, lesson_length: 'too_long' },
  ],
  [
    ['score-0', 'length-just_right', 'submit', '" louder "', 'feedback-submit+backdrop'],
    { event: 'nps_flow:submit', score: 0, lesson_length: 'just_right', feedback_text: 'louder' },
  ],
  [['score-0', 'backdrop+backdrop'], { event: 'nps_flow:modal_dismiss', score: 0 }],
  [['score-4', 'system back'], { event: 'nps_flow:modal_dismiss' }],
])('satisfaction: %j', async (steps, answer) => {
  show(
    <NpsProvider>
      <Finished />
    </NpsProvider>,
  )
  await play('btn-nps', ['open', ...steps])
  const about = {
    context_type: 'simulation_card',
    course_id: 'c',
    course_title: 'Seoul',
    scene_id: null,
    scene_title: 'Café',
    $screen_name: 'NpsModal',
    timestamp: expect.any(String),
  }
  expect(events()).toEqual([
    { event: 'nps_flow:modal_show', ...about },
    { ...answer, ...about },
  ])
  expect(onDismiss).toHaveBeenCalledTimes(1)
  expect(mockStack.top).toBeNull()
})

describe('would the app be missed', () => {
  const FEEL = ['disappointment-very_disappointed', 'next']
  const felt = { disappointment: 'very_disappointed' }
  const first = { event: 'pmf_survey:step_complete', step: 1, ...felt }
  const dismiss = { event: 'pmf_survey:modal_dismiss' }

  test.each<[string[], object[]]>([
    [['next', 'close+close'], [dismiss]],
    [
      [...FEEL, '"stories"', 'back', 'close'],
      [first, { ...dismiss, ...felt }],
    ],
    [
      [...FEEL, '"stories"', 'system back'],
      [first, dismiss],
    ],
    [
      [...FEEL, '" "', 'next', '" stories "', 'next', 'submit', '"ads"', 'submit+submit'],
      [
        first,
        { ...first, step: 2, reason_text: 'stories' },
        { event: 'pmf_survey:submit', ...felt, reason_text: 'stories', improvement_text: 'ads' },
      ],
    ],
  ])('%j', async (steps, expected) => {
    show(
      <PmfSurveyProvider>
        <Tabs />
      </PmfSurveyProvider>,
    )
    await play('btn-pmf-survey', ['open', ...steps])
    const always = { days_since_creation: 3, $screen_name: 'PmfSurvey', timestamp: expect.any(String) }
    expect(events()).toEqual(expected.map((event) => ({ ...event, ...always })))
    const isStored = (await MMKVStorageService.getItem('pmf-survey-state-v1')) !== null
    expect(isStored).toBe(steps.includes('submit'))
    expect(mockStack.top).toBeNull()
  })
})
