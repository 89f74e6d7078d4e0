import { setListening } from '@/core/audio/listening'
import { LoggerService } from '@/core/loggerService'
import type { Microphone } from '@/platform/audioRecording/types'
import {
  type Assessment,
  type AssessmentCommand,
  type AssessmentEvent,
  type AssessmentTimer,
  advanceAssessment,
  createAssessment,
} from '../model/assessment'
import type { StreamingPronunciationState } from '../types'
import { logAssessment } from './logAssessment'
import { PronunciationDebugTraceService } from './pronunciationDebugTraceService'
import type { RecognizerDesk, RecognizerRun } from './recognizerDesk'

const CATEGORY = 'useStreamingPronunciation'

type Surroundings = { desk: RecognizerDesk; microphone: Microphone; os: string; appState: string }

/**
 * Feeds the rules of an assessment with what happens, and carries out what they decide. A loop of its own:
 * `core/createRun.ts` would only make it longer.
 */
export class AssessmentRunner {
  private assessment: Assessment
  private run: RecognizerRun | null = null
  private readonly timers = new Map<AssessmentTimer, ReturnType<typeof setTimeout>>()
  private readonly starts = new Map<number, { resolve: () => void; reject: (error: Error) => void }>()
  private readonly listeners = new Set<() => void>()

  constructor(private readonly around: Surroundings) {
    this.assessment = createAssessment(around.os, around.appState, around.desk.isAvailable())
  }

  getState = (): StreamingPronunciationState => this.assessment.shown

  subscribe = (listener: () => void) => {
    this.listeners.add(listener)
    return () => void this.listeners.delete(listener)
  }

  send = (event: AssessmentEvent): void => {
    const before = this.assessment
    const { state, commands } = advanceAssessment(before, event)
    this.assessment = state
    setListening(this, event.type !== 'leave' && (state.shown.isLoading || state.shown.isListening))
    PronunciationDebugTraceService.append(CATEGORY, event.type, { attemptId: state.attempt })
    logAssessment(before, event, state)
    for (const command of commands) this.carryOut(command)
    if (state.shown !== before.shown) for (const listener of [...this.listeners]) listener()
  }

  /** Resolves when the learner is heard, or quietly when there is nothing to wait for any more. */
  start(referenceText: string, silenceMs?: number): Promise<void> {
    const { attempt } = this.assessment
    this.send({ type: 'start', referenceText, silenceMs, now: Date.now() })
    const started = this.assessment.attempt
    if (started === attempt) return Promise.resolve()
    return new Promise((resolve, reject) => void this.starts.set(started, { resolve, reject }))
  }

  /** Resolves when the microphone is closed. */
  async end(type: 'stop' | 'cancel'): Promise<void> {
    const over = this.run?.over
    this.send(type === 'stop' ? { type, now: Date.now() } : { type })
    await over
  }

  private carryOut(command: AssessmentCommand): void {
    switch (command.type) {
      case 'prepare':
        void this.prepare(command)
        break
      case 'open': {
        const { run } = command
        this.run = this.around.desk.open(command.request, (event) =>
          this.send({ type: 'recognizer', run, event, now: Date.now() }),
        )
        break
      }
      case 'stopRun':
        this.run?.stop(command.isComplete)
        break
      case 'abortRun':
        this.run?.abort()
        this.run = null
        break
      case 'setTimer': {
        const { timer, ms } = command
        const { attempt } = this.assessment
        clearTimeout(this.timers.get(timer))
        const later = setTimeout(() => this.send({ type: 'timer', timer, attempt }), ms)
        this.timers.set(timer, later)
        break
      }
      case 'clearTimer':
        clearTimeout(this.timers.get(command.timer))
        break
      case 'settleStart':
        this.settleStart(command)
        break
    }
  }

  private async prepare({ attempt, isPermitted }: Extract<AssessmentCommand, { type: 'prepare' }>) {
    const { desk, microphone } = this.around
    const answer = !desk.isAvailable()
      ? 'unavailable'
      : isPermitted || (await isMicrophoneGranted(microphone))
        ? 'granted'
        : 'denied'
    // One turn later at the earliest, so that whoever has just asked for the start can wait for it.
    await Promise.resolve()
    this.send({ type: 'prepared', attempt, answer })
  }

  private settleStart({ attempt, error }: Extract<AssessmentCommand, { type: 'settleStart' }>) {
    const waiting = this.starts.get(attempt)
    if (!waiting) return
    this.starts.delete(attempt)
    if (error === null) return waiting.resolve()
    LoggerService.warn(CATEGORY, 'Assessment did not start', { attempt, error })
    waiting.reject(new Error(error))
  }
}

/** Asks the learner when it isn't known yet. */
export async function isMicrophoneGranted(microphone: Microphone): Promise<boolean> {
  try {
    const known = await microphone.get()
    return (known.status === 'granted' ? known : await microphone.ask()).status === 'granted'
  } catch (error) {
    LoggerService.error(CATEGORY, 'Request failed', error)
    return false
  }
}
