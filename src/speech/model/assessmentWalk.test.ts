import type { SpeechEvent, SpeechRecognizer, SpeechRequest } from '@/platform/speechRecognition/types'
import { AssessmentRunner } from '../services/assessmentRunner'
import { createRecognizerDesk } from '../services/recognizerDesk'

/**
 * Two screens and one phone in every order of events. The phone tells everybody everything, hears its own
 * sentence, and has its moods.
 */
const moods = {
  quick: { startMs: 20, endMs: 20 },
  'slow to end': { startMs: 20, endMs: 2500 },
  'misses early stops': { startMs: 1700, endMs: 20 },
  'tells old words late': { startMs: 900, endMs: 1700 },
}
type Mood = keyof typeof moods

function createPhone(mood: Mood) {
  const { startMs, endMs } = moods[mood]
  const listeners = new Set<(event: SpeechEvent) => void>()
  const tell = (event: SpeechEvent) => listeners.forEach((listener) => void listener(event))
  type Session = { request: SpeechRequest; isOpen: boolean; isSaid: boolean }
  let session: Session | null = null

  const end = (own: Session | null, lastWords: boolean) => {
    if (!own || (!own.isOpen && mood === 'misses early stops')) return
    setTimeout(() => {
      if (lastWords && (own.isOpen || mood === 'tells old words late')) say(own)
      own.isOpen = false
      if (session === own) session = null
      tell({ type: 'end' })
    }, endMs)
  }
  const say = (own: Session) => {
    if (!own.isSaid) tell({ type: 'result', transcript: own.request.contextualStrings[0]!, isFinal: true })
    own.isSaid = true
  }

  const recognizer: SpeechRecognizer = {
    isAvailable: () => true,
    async start(request) {
      const own = { request, isOpen: false, isSaid: false }
      if (session) session.isOpen = false
      session = own
      setTimeout(() => {
        if (session !== own) return
        own.isOpen = true
        tell({ type: 'start' })
      }, startMs)
    },
    stop: () => end(session, true),
    abort: () => end(session, false),
    on(listener) {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
  }
  return {
    recognizer,
    isOpen: () => session?.isOpen ?? false,
    speak: () => session?.isOpen && say(session),
    fail: () => {
      if (!session?.isOpen) return
      tell({ type: 'error', code: 'client', message: '' })
      end(session, false)
    },
    endByItself: () => session?.isOpen && end(session, false),
  }
}

function createScene(mood: Mood) {
  const phone = createPhone(mood)
  const desk = createRecognizerDesk(phone.recognizer, async () => () => {})
  const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms))
  const microphone = {
    get: async () => ({ status: 'undetermined', canAskAgain: true }) as const,
    ask: async () => {
      await wait(50)
      return { status: 'granted', canAskAgain: true } as const
    },
  }
  let sentences = 0
  const openScreen = () => {
    const runner = new AssessmentRunner({ desk, microphone, os: 'android', appState: 'active' })
    let sentence = ''
    return {
      runner,
      press() {
        sentences += 1
        sentence = `문장 번호 ${'가나다라마바사아자차카타'[sentences - 1]!.repeat(3)}`
        runner.start(sentence).catch(() => {})
      },
      /** Whatever is shown was said in this screen's present attempt. */
      isHonest() {
        const { partialTranscript, finalTranscript } = runner.getState()
        return [partialTranscript, finalTranscript].every((text) => text === '' || text === sentence)
      },
      isBusy: () => runner.getState().isListening || runner.getState().isLoading,
    }
  }
  return { phone, screens: [openScreen(), openScreen()] as const }
}

type Scene = ReturnType<typeof createScene>
const moves: Record<string, (scene: Scene) => void> = {
  press: ({ screens }) => screens[0].press(),
  'press elsewhere': ({ screens }) => screens[1].press(),
  stop: ({ screens }) => void screens[0].runner.end('stop'),
  cancel: ({ screens }) => void screens[0].runner.end('cancel'),
  leave: ({ screens }) => screens[0].runner.send({ type: 'leave' }),
  speak: ({ phone }) => void phone.speak(),
  fail: ({ phone }) => void phone.fail(),
  end: ({ phone }) => void phone.endByItself(),
  'a while': () => {},
}

function* getWalks(length: number): Generator<string[]> {
  if (length === 0) return yield []
  for (const walk of getWalks(length - 1)) for (const move of Object.keys(moves)) yield [...walk, move]
}

/** From timer to timer, with everything settled in between: many times faster than waiting for each. */
async function pass(ms: number) {
  let isOver = false
  setTimeout(() => {
    isOver = true
  }, ms)
  while (!isOver) {
    for (let turn = 0; turn < 12; turn += 1) await null
    jest.advanceTimersToNextTimer()
  }
  for (let turn = 0; turn < 12; turn += 1) await null
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test.each(Object.keys(moods) as Mood[])(
  'no order of events leaves a microphone open, a button dead or words with the wrong sentence: %s',
  async (mood) => {
    const faults: string[] = []
    for (const walk of getWalks(4)) {
      const scene = createScene(mood)
      const { phone, screens } = scene
      const note = (fault: string) => faults.push(`${walk.join(', ')}: ${fault}`)
      for (const [step, move] of walk.entries()) {
        moves[move]!(scene)
        await pass(move === 'a while' ? 1800 : step % 2 === 0 ? 60 : 450)
        if (!screens.every((screen) => screen.isHonest())) note('credited to the wrong attempt')
      }

      if (walk.includes('leave') && screens[0].isBusy()) note('listens after the learner has left')

      for (const { runner } of screens) runner.send({ type: 'leave' })
      await pass(moods[mood].startMs + moods[mood].endMs + 50)
      if (phone.isOpen()) note('microphone left open')
      await pass(3000)
      if (screens.some((screen) => screen.isBusy())) note('still busy')

      const [screen] = screens
      screen.runner.send({ type: 'enter' })
      screen.press()
      await pass(moods[mood].startMs + 100)
      if (!screen.runner.getState().isListening) note('dead button')
      phone.speak()
      await pass(3000)
      if (screen.runner.getState().finalScore !== 100 || !screen.isHonest()) note('no result')
      jest.clearAllTimers()
      if (faults.length > 5) break
    }
    expect(faults).toEqual([])
  },
)
