import type { SimulationBootData } from '@/courses/simulationRecords'
import { selectSimulationLayoutGate, selectTrouble } from './layoutGate'
import { getSegmentContent } from './segmentContent'
import { type MediaEvent, type SimulationEvent, simulationStep, startSimulation } from './simulationRun'
import {
  getCurrentSegment,
  isRunning,
  type SimulationRules,
  type SimulationState,
  toCue,
} from './simulationState'
import { splitCharacters } from './splitCharacters'
import { bootOf, expressionOn, replies, rulesOf } from './testFilms'

function start(boot: SimulationBootData | undefined, rules?: Partial<SimulationRules>) {
  const first = startSimulation(rulesOf(rules), boot)
  const run = {
    ...first,
    send(...events: SimulationEvent[]) {
      for (const event of events) Object.assign(run, simulationStep(run.state, event))
      return run
    },
    media(...types: MediaEvent['type'][]) {
      for (const type of types) run.send({ type, take: run.state.take!.id })
      return run
    },
    play: () => run.media('VIDEO_READY', 'TAKE_ENDED'),
    goOn: () => run.send({ type: 'CONTINUE', practice: run.state.practice!.id }),
    say: (option: number) => run.send({ type: 'SELECT_OPTION', option }).goOn(),
    waitLong: () => run.send({ type: 'WAITED', wait: run.state.wait!.id }),
    cue: () => toCue(run.state, run.state.take),
    visited: () => run.state.history.map(({ segmentIndex }) => segmentIndex),
  }
  return run
}

const cards = { sceneData: { introData: { text: 'Before' }, outroData: { text: 'After' } } }
const turn = (...targets: number[]) => ({ speaker: 'user', nextOptions: replies(...targets) })
/** A question, two turns of the learner with a way back, and a farewell. */
const story = [{ nextOptions: replies(1, 3, -1) }, turn(3, 0), turn(4), turn(4), {}]
const lesson = [expressionOn('a'), expressionOn('a'), expressionOn('b')]
const teaching = { isGuidedSceneEntry: true, showTeachingStartScreen: true }

describe('a conversation', () => {
  it('follows the choices and remembers every visit with all its translations', () => {
    const run = start(bootOf(story)).play()
    expect(isRunning(run.state)).toBe(false)
    run.say(1)
    expect(run.cue()).toMatchObject({ from: 4, to: 4 })
    run.say(2)
    expect(run.commands).toContainEqual({
      type: 'cue',
      isRunning: true,
      cue: expect.objectContaining({ from: 7, to: 8 }),
    })
    run.play().play().send({ type: 'SELECT_OPTION', option: 2 })
    const result = { score: 90, wordFeedbacks: [] }
    run.send({ type: 'RECORD_PRONUNCIATION_RESULT', practice: run.state.practice!.id, result }).goOn()
    run.say(1).play().play()
    expect(run.visited()).toEqual([0, 1, 0, 3, 4])
    expect(run.state.history[0]?.selection?.pronunciationResult).toBeUndefined()
    expect(run.state.history[2]?.selection).toMatchObject({
      optionIndex: 2,
      de: 'nach 3',
      pronunciationResult: result,
    })
    expect(run.state.exit).toBe('end')
  })

  it('shows the answer that was heard before a second turn, and comes back from its replay', () => {
    const run = start(bootOf(story)).play().say(1).say(1).play()
    expect(getSegmentContent(run.state, 0).caption).toMatchObject({
      segment: { sentence: 'line 1' },
      time: 8,
    })
    expect(run.send({ type: 'START_PREVIOUS_AI_REPLAY' }).cue()).toMatchObject({ from: 7, to: 8 })
    expect(run.play().cue()).toMatchObject({ from: 12, to: 12 })
    expect(run.visited()).toEqual([0, 1, 3])
  })

  it('does without that answer when its replay doesn’t come, and has it also where a run was opened', () => {
    const run = start(bootOf([turn(1), turn(2), {}]), { initialSegmentIndex: 1 }).media('VIDEO_READY')
    expect(getSegmentContent(run.state, 0).caption?.segment.sentence).toBe('line 0')
    const { commands } = run.send({ type: 'START_PREVIOUS_AI_REPLAY' })
    expect(commands).toContainEqual(expect.objectContaining({ type: 'later', after: 2500 }))
    expect(run.waitLong().state.take).toMatchObject({ kind: 'hold', segmentIndex: 1 })
    expect(run.commands).not.toContainEqual(expect.objectContaining({ type: 'trackStuck' }))
  })

  it('goes on after a reload at the turn where it stood, with what was said before', () => {
    const { currentSegmentIndex: segmentIndex, history } = start(bootOf(story)).play().say(1).state
    const place = { segmentIndex, history: history.slice(0, -1), selectedTeachingIndexes: [] }
    const run = start(bootOf(story), { initialSegmentIndex: 0, place })
    expect(run.state.history).toEqual(history)
    expect(run.state.take).toMatchObject({ kind: 'hold', segmentIndex: 1 })
    expect(start(bootOf(story), { place: { ...place, segmentIndex: 9 } }).visited()).toEqual([0])
  })

  it('takes a second press on Continue for nothing', () => {
    const run = start(bootOf(lesson)).media('VIDEO_READY')
    const press = { type: 'CONTINUE', practice: run.state.practice!.id } as const
    run.send(press).media('VIDEO_READY').send(press)
    expect(run.visited()).toEqual([0, 1])
  })

  it('stands still behind the sheet and the survey, and goes on without starting over', () => {
    const run = start(bootOf([{}])).media('VIDEO_READY')
    expect(run.send({ type: 'ASK_TO_CLOSE' }).commands).toEqual([{ type: 'pause' }])
    expect(run.media('TAKE_ENDED').state.exit).toBeNull()
    expect(run.send({ type: 'KEEP_GOING' }).commands).toEqual([{ type: 'play' }])
    run.send({ type: 'ASK_TO_CLOSE' }, { type: 'QUIT' }, { type: 'KEEP_GOING' }).media('TAKE_ENDED')
    expect(run.send({ type: 'SURVEY_DONE' }, { type: 'LEAVE', exit: 'back' }).state.exit).toBe('close')
  })

  it('stands still behind the settings, where an answer that was given still counts', () => {
    const run = start(bootOf(lesson)).media('VIDEO_READY')
    const press = { type: 'CONTINUE', practice: run.state.practice!.id } as const
    run.send({ type: 'OPEN_SETTINGS' }, press).media('VIDEO_READY')
    expect([run.visited(), isRunning(run.state)]).toEqual([[0, 1], false])
    expect(run.send({ type: 'CLOSE_SETTINGS' }).commands).toContainEqual({ type: 'play' })
  })

  it.each([
    ['a free run', {}, ['intro', 'main', 'outro', 'black_after_end']],
    ['a scene', { isGuidedSceneEntry: true }, ['intro', 'main', 'black_after_end', 'black_after_end']],
  ])('opens and closes %s with its cards', (_, rules, gates) => {
    const run = start(bootOf([{}], cards), { skipSceneIntro: false, ...rules })
    const steps = [
      () => run,
      () => run.send({ type: 'DISMISS_INTRO' }),
      run.play,
      () => run.send({ type: 'DISMISS_OUTRO' }),
    ]
    expect(steps.map((step) => selectSimulationLayoutGate(step().state))).toEqual(gates)
    expect(run.send({ type: 'SURVEY_DONE' }).state.exit).toBe('end')
  })

  it.each([
    [7, { start: 5, end: 9 }, 2],
    [3, { start: 5, end: 9 }, 3],
    [40, undefined, 4],
  ])(
    'asked to begin at %i in the range %j, it begins at %i',
    (initialSegmentIndex, segmentRange, expected) => {
      const boot = bootOf(story)
      const run = start({ ...boot, metadata: { ...boot.metadata, segmentRange } }, { initialSegmentIndex })
      expect(run.visited()).toEqual([expected])
    },
  )
})

describe('a teaching', () => {
  it('keeps its chosen expressions over a reload, and does not ask for them again', () => {
    const place = { segmentIndex: 1, history: [], selectedTeachingIndexes: [1] }
    const run = start(bootOf(lesson), { ...teaching, place }).media('VIDEO_READY')
    expect(selectSimulationLayoutGate(run.state)).toBe('teaching_start')
    expect(run.send({ type: 'DISMISS_TEACHING_START' }).goOn().state.exit).toBe('end')
  })

  it('plays the chosen expressions, each on the clock of its clip, and has the next clip loaded', () => {
    const run = start(bootOf(lesson), teaching)
    run.send({ type: 'TOGGLE_TEACHING_EXPRESSION', index: 0 }, { type: 'CONFIRM_TEACHING_SETUP' })
    expect(run.cue()).toMatchObject({ from: 4, to: 7, offset: 0 })
    expect(run.media('VIDEO_READY').commands).toMatchObject([
      { type: 'preload', cue: { from: 0, offset: 8 } },
    ])
    expect(run.send({ type: 'DISMISS_TEACHING_START' }).state.practice?.option).toBe(0)
    expect(run.goOn().cue()).toMatchObject({
      from: 0,
      to: 3,
      media: { separatedAudioUrl: 'http://media/b.m4a' },
    })
    expect(run.media('VIDEO_READY').goOn().state).toMatchObject({
      exit: 'end',
      selectedTeachingIndexes: [1, 2],
    })
  })

  it.each([
    [{ words: [{ word: '네', startTime: 1, endTime: 2 }] }, 2.3],
    [{ syllableTimings: [{ word: '네', startTime: 1, endTime: 3.9 }] }, 3.95],
    [{ speakTime: undefined }, 3.95],
  ])('gives the learner the turn after %j at %f', (timings, to) => {
    expect(start(bootOf([{ kind: 'teaching', ...timings }])).cue()?.to).toBeCloseTo(to)
  })

  it('shows nothing more of itself once it is skipped', () => {
    const run = start(bootOf(lesson), teaching).send({ type: 'SKIP_TEACHING_SETUP' })
    expect(selectSimulationLayoutGate(run.state)).toBe('black_after_skip')
  })

  it('keeps a choice that was confirmed before the media came', () => {
    const boot = bootOf(lesson)
    const run = start(undefined, teaching).send(
      { type: 'BOOT_CONTEXT_READY', opened: boot },
      { type: 'SET_SELECTED_TEACHING_INDEXES', indexes: [2] },
      { type: 'CONFIRM_TEACHING_SETUP' },
      { type: 'PLAYBACK_HYDRATED', playback: boot },
    )
    expect(selectSimulationLayoutGate(run.state)).toBe('teaching_start')
    expect(run.commands).toMatchObject([{ type: 'cue', cue: { media: { videoUrl: 'http://media/b.mp4' } } }])
  })

  it('is practised from the text when a clip is missing, but not when its one film is', () => {
    expect(start(bootOf(lesson)).media('VIDEO_FAILED').state.practice).toMatchObject({ option: 0 })
    expect(selectTrouble(start(bootOf([{ kind: 'teaching' }])).media('VIDEO_FAILED').state)).toBe(
      'videoFailed',
    )
  })

  it('is practised from the text when a clip never comes', () => {
    const run = start(bootOf(lesson)).waitLong()
    expect(run.commands).toContainEqual({ type: 'trackStuck', segmentIndex: 0, lastUserAction: 'initial' })
    expect(run.state).toMatchObject({ practice: { option: 0 }, take: { isOver: true } })
    expect(selectTrouble(run.state)).toBeNull()
    expect(isRunning(run.media('VIDEO_READY').state)).toBe(false)
  })

  it('plays a slow clip that came while the learner was still choosing', () => {
    const run = start(bootOf(lesson), teaching).waitLong().media('VIDEO_READY')
    run.send({ type: 'CONFIRM_TEACHING_SETUP' }, { type: 'DISMISS_TEACHING_START' })
    expect(run.commands).toContainEqual({ type: 'play' })
  })
})

describe('whatever happens', () => {
  /** What the screen lets a learner do, leaving aside the ways out. */
  function getMoves(state: SimulationState): SimulationEvent[] {
    if (state.isAway) return [{ type: 'SET_AWAY', isAway: false }]
    if (state.sheet === 'settings') return [{ type: 'CLOSE_SETTINGS' }]
    if (state.sheet === 'closeConfirm') return [{ type: 'KEEP_GOING' }]
    if (state.sheet) return [{ type: 'SURVEY_DONE' }]
    if (selectTrouble(state)) return [{ type: 'RETRY' }]
    const gate = selectSimulationLayoutGate(state)
    if (gate === 'teaching_setup')
      return [{ type: 'CONFIRM_TEACHING_SETUP' }, { type: 'SKIP_TEACHING_SETUP' }]
    if (gate === 'intro') return [{ type: 'DISMISS_INTRO' }]
    if (gate === 'session_prep') return [{ type: 'DISMISS_SESSION_PREP' }]
    if (gate === 'teaching_start') return [{ type: 'DISMISS_TEACHING_START' }]
    if (gate === 'outro') return [{ type: 'DISMISS_OUTRO' }]
    if (state.practice) return [{ type: 'CONTINUE', practice: state.practice.id }]
    const { options, teachingPrompt } = getSegmentContent(state, 0)
    if (teachingPrompt?.isEnabled) return [{ type: 'OPEN_TEACHING_PRACTICE' }]
    return options
      ? getCurrentSegment(state)!.nextOptions.map((_, n) => ({ type: 'SELECT_OPTION', option: n + 1 }))
      : []
  }

  /** What network and players do when all goes well. */
  function getAnswers(state: SimulationState, boot: SimulationBootData): SimulationEvent[] {
    if (state.loadError !== null) return []
    if (!state.metadata) return [{ type: 'BOOT_CONTEXT_READY', opened: boot }]
    if (!state.media) return [{ type: 'PLAYBACK_HYDRATED', playback: boot }]
    const { id: take, picture } = state.take!
    if (picture === 'loading' || picture === 'stalled') return [{ type: 'VIDEO_READY', take }]
    return isRunning(state) ? [{ type: 'TAKE_ENDED', take }] : []
  }

  function getMishaps({ take, practice, wait, media, loadError }: SimulationState): SimulationEvent[] {
    const plain = [
      ...([
        'OPEN_SETTINGS',
        'ASK_TO_CLOSE',
        'QUIT',
        'KEEP_GOING',
        'RETRY',
        'START_REPLAY_MODE',
        'START_PREVIOUS_AI_REPLAY',
      ] as const),
      ...(['OPEN_TEACHING_PRACTICE', 'DISMISS_INTRO', 'DISMISS_OUTRO', 'DISMISS_TEACHING_START'] as const),
    ]
    const ofTake = ['VIDEO_STALLED', 'VIDEO_FAILED', 'TAKE_ENDED'] as const
    const ofPractice = ['CLOSE_PRACTICE', 'START_RECORDING', 'REPLAY_REFERENCE'] as const
    return [
      ...plain.map((type) => ({ type })),
      ...(media ? ofTake.map((type) => ({ type, take: take!.id })) : []),
      ...ofPractice.map((type) => ({ type, practice: practice?.id ?? -1 })),
      ...(media || loadError !== null ? [] : [{ type: 'LOAD_ERROR', message: '' } as const]),
      { type: 'WAITED', wait: wait?.id ?? -1 },
      { type: 'SELECT_OPTION', option: 1 },
      { type: 'TOGGLE_TEACHING_EXPRESSION', index: 0 },
      { type: 'SET_AWAY', isAway: true },
    ]
  }

  /** States that differ in their numbers or in their far past behave alike. */
  const keyOf = (state: SimulationState) =>
    JSON.stringify({
      ...state,
      rules: null,
      metadata: Boolean(state.metadata),
      counter: 0,
      lastUserAction: null,
      history: [state.history.at(-2)?.segmentIndex, state.history.at(-1)?.selection?.optionIndex],
      take: { ...state.take, id: 0 },
      practice: state.practice?.option,
      wait: state.wait?.isLong,
    })

  it.each([
    ['a conversation with cards', bootOf(story, cards), { skipSceneIntro: false }],
    ['a conversation without', bootOf(story), { skipSceneIntro: false }],
    ['a teaching from clips', bootOf(lesson), teaching],
    ['a teaching from one film', bootOf([{ kind: 'teaching' }, { kind: 'teaching' }]), teaching],
  ])('%s can be played to its end from every state', (_, boot, rules) => {
    const first = start(undefined, rules).state
    const states = new Map([[keyOf(first), first]])
    const waysOn = new Map<string, string[]>()
    for (const [key, state] of states) {
      const follow = (event: SimulationEvent) => {
        const next = simulationStep(state, event).state
        const nextKey = keyOf(next)
        if (!states.has(nextKey)) states.set(nextKey, next)
        return nextKey
      }
      waysOn.set(key, [...getMoves(state), ...getAnswers(state, boot)].map(follow))
      getMishaps(state).forEach(follow)
    }
    const canEnd = new Set([...states].filter(([, { exit }]) => exit).map(([key]) => key))
    for (let size = -1; size < canEnd.size; ) {
      size = canEnd.size
      for (const [key, next] of waysOn) if (next.some((one) => canEnd.has(one))) canEnd.add(key)
    }
    expect(states.size).toBeGreaterThan(100)
    expect([...states.keys()].find((key) => !canEnd.has(key))).toBeUndefined()

    const isUnwatched = ({ take, wait, exit, hasEnded, simulationPhase }: SimulationState) =>
      take?.picture === 'loading' && !wait && !exit && !hasEnded && simulationPhase !== 'outro'
    expect([...states.values()].find(isUnwatched)).toBeUndefined()
  })
})

it('types an emoji as a whole', () => {
  expect(splitCharacters('a👩🏽‍🍳🇰🇷❤️한\n')).toEqual(['a', '👩🏽‍🍳', '🇰🇷', '❤️', '한', '\n'])
})
