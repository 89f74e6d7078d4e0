import type { DramaRuntimePayload, DramaUserTurn } from '../types'
import { getReviewableLearningItemIds } from './encounters'
import { type EpisodePlace, toEpisodePlace } from './episodePlace'
import { type DramaPlayerCommand, type DramaPlayerEvent, episodeStep, startEpisode } from './episodeRun'
import {
  getAiCaptionAwaitingContinue,
  getOverlayCaption,
  getQuestion,
  looksTheSame,
  shouldPlay,
} from './playerState'
import {
  asks,
  choice,
  cutsTo,
  drama,
  ending,
  ends,
  jump,
  oneVideoDrama,
  RESUME,
  says,
  segment,
  turn,
} from './testDramas'

/** An episode whose first segment has landed. */
function watch(
  payload: DramaRuntimePayload,
  { isStudyMode = false, episodeId = 'e1' as string | null, place = null as EpisodePlace | null } = {},
) {
  const first = startEpisode(payload, episodeId, isStudyMode, place)
  const run = {
    state: first.state,
    commands: first.commands as DramaPlayerCommand[],
    send(event: DramaPlayerEvent) {
      const step = episodeStep(run.state, event)
      run.state = step.state
      run.commands.push(...step.commands)
      return run
    },
    land: () => run.send({ type: 'landed', cue: run.state.cue }),
    at: (timeMs: number) => run.send({ type: 'clock', cue: run.state.cue, timeMs }),
    mediaEnds: () => run.send({ type: 'mediaEnded', cue: run.state.cue }),
    breaks: () => run.send({ type: 'failed', cue: run.state.cue, message: 'gone' }),
    choose: (choiceKey: string) =>
      run.send({ type: 'choose', decisionKey: run.state.activeDecision?.decisionKey ?? '', choiceKey }),
    speak: () => run.send({ type: 'continuePractice' }),
    tap: () => run.send({ type: 'continueAfterAiCaption' }),
    plays: () => shouldPlay(run.state),
    held: () => getAiCaptionAwaitingContinue(run.state)?.lineKey,
    did: (name: DramaPlayerCommand['type']) => run.commands.filter((command) => command.type === name),
  }
  return run.land()
}

const last = segment('z', { decisions: [ends()] })

test('a line, the learner’s answer, a choice that is said, and the end', () => {
  const run = watch(
    drama([
      segment('a', {
        captions: [says('hello', 100, 900), says('ask', 2000, 3000)],
        userTurns: [turn('own', 1000)],
        decisions: [asks(2500, choice('left', jump('b')), choice('right', jump('z')))],
      }),
      segment('b', { captions: [says('unseen', 0, 900)], decisions: [cutsTo('z')] }),
      last,
    ]),
  )
  expect(run.at(500).at(999).plays()).toBe(true)
  expect(run.at(1000).state.status).toBe('awaiting_user_practice')
  expect(run.plays()).toBe(false)
  expect(run.speak().at(2999).plays()).toBe(true)
  expect(run.at(3000).state.status).toBe('showing_choices')

  run.choose('right').choose('left')
  expect(run.did('reportChoice')).toHaveLength(1)
  expect(run.state.selectedChoices).toEqual([])
  expect(run.speak().state).toMatchObject({
    status: 'loading_next_segment',
    selectedChoices: [{ choiceKey: 'right' }],
  })

  run.land().mediaEnds().mediaEnds()
  expect(run.did('complete')).toMatchObject([{ route: { terminalRoute: { status: 'complete' } } }])
  expect(getReviewableLearningItemIds(run.state.encounters)).toEqual(['hello', 'own', 'ask', 'right'])
})

test.each([
  ['a video for each segment', drama],
  ['one video', oneVideoDrama],
])('with %s, an entry that is opened again asks the same and ends with all that was met', (_, film) => {
  const payload = film([
    segment('a', { userTurns: [turn('first', 1000)], decisions: [cutsTo('b')] }),
    segment('b', {
      userTurns: [turn('own', 1000)],
      decisions: [asks(2000, choice('end', ending('e2'), { requiresPractice: false }))],
    }),
  ])
  const reopen = ({ state }: ReturnType<typeof watch>) => watch(payload, { place: toEpisodePlace(state) })
  const before = watch(payload).at(1000).speak().at(5000).land().at(1000).speak()
  const run = reopen(before)
  expect(run.did('show')).toMatchObject([{ timeMs: 1000 }])
  expect(run.did('reportSegmentStart')).toEqual([])
  expect(run.at(2000).state.status).toBe('showing_choices')

  expect(toEpisodePlace(run.choose('end').state)).toBeNull()
  const over = reopen(run.mediaEnds())
  expect([over.state.status, over.commands]).toEqual(['complete', []])
  expect(getReviewableLearningItemIds(over.state.encounters)).toEqual(['first', 'own', 'end'])
  expect(toEpisodePlace(over.state)).toEqual(toEpisodePlace(run.state))
})

test('in one video a scene ends with its window, before a frame of the next one', () => {
  const run = watch(oneVideoDrama([segment('a', { decisions: [ends(1000)] }), last]))
  expect(run.at(1000).at(4900).plays()).toBe(true)
  expect(run.at(4960).state.status).toBe('complete')
})

test('what the film reports of the scene before a jump is ignored', () => {
  const next = segment('b', { userTurns: [turn('own', 1000)], decisions: [ends()] })
  const run = watch(oneVideoDrama([segment('a', { decisions: [cutsTo('b')] }), next]))
  const { cue } = run.state
  run.at(5000).at(9000)
  expect(run.did('show').at(-1)).toMatchObject({ source: { startMs: 5000 }, timeMs: 0 })
  run.send({ type: 'landed', cue })
  expect(run.state.status).toBe('loading_next_segment')
  run.land().send({ type: 'clock', cue, timeMs: 4000 }).send({ type: 'mediaEnded', cue })
  expect(run.state).toMatchObject({ status: 'playing', timeMs: 0 })
})

test('a choice that repeats its segment plays it from the start, with its lines', () => {
  const again = asks(4000, choice('again', jump('a'), { requiresPractice: false }), choice('end', ending()))
  const run = watch(drama([segment('a', { userTurns: [turn('own', 1000)], decisions: [again] })]))
  run.at(1000).speak().at(4000).choose('again')
  expect(run.did('show')).toMatchObject([{ timeMs: 0 }, { timeMs: 0 }])
  expect(run.land().at(1000).state.status).toBe('awaiting_user_practice')
  expect(run.did('reportSegmentStart')).toHaveLength(1)
})

test('a decision waits until the practice is over', () => {
  const run = watch(
    drama([segment('a', { userTurns: [turn('own', 1000)], decisions: [cutsTo('z', 1000)] }), last]),
  )
  expect(run.at(1010).state.visit.segmentKey).toBe('a')
  expect(run.speak().state.visit.segmentKey).toBe('z')
})

test('a lone reply is said without a panel and is not counted as a choice', () => {
  const lone = asks(1000, choice('only', jump('z'), { audioUrl: 'only.mp3' }))
  const run = watch(drama([segment('a', { decisions: [lone] }), last])).at(1000)
  expect([run.state.pendingChoicePractice?.choice.choiceKey, run.plays()]).toEqual(['only', false])
  expect(run.speak().state).toMatchObject({ visit: { segmentKey: 'z' }, selectedChoices: [] })
})

test('a line that closes its segment leads straight on; one that is answered plays on', () => {
  const closing = segment('a', { userTurns: [turn('own', 4000, 2000)], decisions: [ends()] })
  expect(
    watch(drama([closing]))
      .at(4000)
      .speak().state.status,
  ).toBe('complete')
  const answered = { ...closing, captions: [says('answer', 4200, 4900)] }
  expect(
    watch(drama([answered]))
      .at(4000)
      .speak()
      .plays(),
  ).toBe(true)
})

test('a choice that leads out of the episode ends in an error before its practice', () => {
  const run = watch(
    drama([segment('a', { decisions: [asks(0, choice('out', jump('x')), choice('on', RESUME))] })]),
  )
  expect(run.choose('out').state).toMatchObject({
    status: 'error',
    error: { message: 'Choice target is outside this episode.' },
    pendingChoicePractice: null,
  })
})

test('a drama without episodes ends with its media', () => {
  const run = watch(drama([segment('a'), last], { schemaVersion: 1, episodes: [] }), { episodeId: null })
  expect(run.mediaEnds().did('complete')).toEqual([{ type: 'complete', route: null }])
})

describe('study mode', () => {
  const talk = drama([
    segment('a', { captions: [says('one', 0, 1000), says('two', 2000, 5000)], decisions: [ends()] }),
  ])

  test('holds after each line, also after the last one', () => {
    const run = watch(talk, { isStudyMode: true })
    expect([run.at(1000).held(), run.plays()]).toEqual(['one', false])
    expect(run.tap().plays()).toBe(true)
    expect([run.mediaEnds().held(), run.state.status]).toEqual(['two', 'playing'])
    expect(run.tap().state.status).toBe('complete')
  })

  test('switched on, it holds for no line already heard; switched off in a hold, the film waits', () => {
    const run = watch(talk).at(1500).send({ type: 'studyMode', isOn: true })
    expect(run.plays()).toBe(true)
    run.at(5000).send({ type: 'studyMode', isOn: false })
    expect(run.state).toMatchObject({ status: 'playing', isPaused: true })
    expect(run.send({ type: 'play' }).state.status).toBe('complete')
  })

  test('a line of the learner that begins inside a character’s comes first', () => {
    const payload = drama([segment('a', { captions: [says('one', 0, 1000)], userTurns: [turn('own', 990)] })])
    const run = watch(payload, { isStudyMode: true }).at(1005)
    expect(run.state.status).toBe('awaiting_user_practice')
    expect(run.speak().held()).toBe('one')
  })

  test('a held line is replayed and held again', () => {
    const run = watch(talk, { isStudyMode: true }).at(1000).tap().mediaEnds().send({ type: 'replay' })
    expect(run.did('show').at(-1)).toMatchObject({ timeMs: 2000 })
    expect(run.land().plays()).toBe(true)
    expect([run.mediaEnds().held(), run.state.isPaused]).toEqual(['two', false])
  })

  test('what covered the film leaves it as it was: playing, paused or held', () => {
    const run = watch(talk, { isStudyMode: true })
    const playsAfterExit = () => {
      expect(run.send({ type: 'cover', cover: 'exit', isOn: true }).plays()).toBe(false)
      return run.send({ type: 'cover', cover: 'exit', isOn: false }).plays()
    }
    expect(playsAfterExit()).toBe(true)
    run.send({ type: 'pause' })
    expect(playsAfterExit()).toBe(false)
    run.send({ type: 'play' }).at(1000)
    expect(playsAfterExit()).toBe(false)
  })
})

test('a replayed line stops at its end and stays on the card; what is due there waits', () => {
  const payload = drama([
    segment('a', { captions: [says('one', 500, 1000)], decisions: [cutsTo('z', 1000)] }),
    last,
  ])
  const run = watch(payload).at(800).send({ type: 'replay' }).land().at(1010)
  expect([run.state.isPaused, getOverlayCaption(run.state)?.lineKey]).toEqual([true, 'one'])
  expect(run.send({ type: 'play' }).state.visit.segmentKey).toBe('z')
})

test('a question stays above its replies, until the learner has spoken', () => {
  const replies = [choice('a', jump('z')), choice('b', jump('z'))]
  const captions = [says('greets', 0, 500), says('asks', 600, 1000)]
  const questionIn = (userTurns: DramaUserTurn[]) => {
    const run = watch(
      drama([segment('a', { captions, userTurns, decisions: [asks(1200, ...replies)] }), last]),
    )
    run.at(1300)
    if (run.state.activeUserCaption) run.send({ type: 'continuePractice' }).at(1300)
    expect(run.state.activeDecision).not.toBeNull()
    return getQuestion(run.state)?.lineKey
  }
  expect(questionIn([])).toBe('asks')
  expect(questionIn([turn('answers', 1100, 0)])).toBeUndefined()
})

test('a broken stream is opened anew once, at the same place; then the learner is asked', () => {
  const run = watch(drama([last]))
    .at(2000)
    .breaks()
  expect(run.did('show').at(-1)).toMatchObject({ timeMs: 2000, isFresh: true })
  expect(run.breaks().state).toMatchObject({ status: 'error', error: { kind: 'media' } })
  run.send({ type: 'retry' })
  expect(run.did('show')).toHaveLength(3)
  expect([run.land().plays(), run.state.timeMs]).toEqual([true, 2000])
})

test('the screen is drawn again when a word lights up, not with every frame', () => {
  const run = watch(
    drama([segment('a', { captions: [says('one', 500, 1000), says('two', 1000, 2000)] })]),
  ).at(600)
  const before = run.state
  expect(looksTheSame(before, run.at(999).state)).toBe(true)
  expect(looksTheSame(before, { ...before, timeMs: 1000 })).toBe(false)
})
