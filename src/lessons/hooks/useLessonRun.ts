import { useCallback, useEffect, useRef, useState } from 'react'
import {
  type LessonCommand,
  type LessonEvent,
  type LessonPosition,
  type LessonRules,
  type LessonRun,
  type LessonStep,
  lessonStep,
  startLesson,
} from '../model/lessonRun'

/** An event as the screen sends it: for the card on screen unless it names another showing. */
type SendLessonEvent = (event: LessonEvent) => void

export type LessonPerformer = (
  command: Exclude<LessonCommand, { do: 'later' }>,
  /** The lesson as it stands after the step that gave the command. */
  run: LessonRun,
) => void

/** How long the character still reacts; null when it doesn't. */
type GetReactionDuration = () => number | null

const REACTION_MS = 1500
/** A reaction to a verdict appears just after it. */
const REACTION_START_MS = 30

/** Runs a lesson: feeds its rules with what happens and has their commands carried out. */
export function useLessonRun(
  rules: LessonRules,
  position: LessonPosition,
  perform: LessonPerformer,
  getReactionDuration: GetReactionDuration,
  /** Something lies over the lesson: steps that come due wait until it is gone. */
  isPaused: boolean,
): { run: LessonRun; send: SendLessonEvent } {
  const [first] = useState(() => startLesson(rules, position, Date.now()))
  const [run, setRun] = useState(first.run)
  const latest = useRef(first.run)
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>())
  const outside = useRef({ perform, getReactionDuration, isPaused })
  const held = useRef<LessonEvent[]>([])
  useEffect(() => {
    outside.current = { perform, getReactionDuration, isPaused }
  })

  const after = useCallback((ms: number, action: () => void) => {
    const timer = setTimeout(() => {
      timers.current.delete(timer)
      action()
    }, ms)
    timers.current.add(timer)
  }, [])

  const carryOut = useCallback(
    ({ run: own, commands }: LessonStep, send: SendLessonEvent) => {
      const sendLater = (event: LessonEvent) => {
        if (outside.current.isPaused && event.type === 'due') held.current.push(event)
        else send(event)
      }
      for (const command of commands) {
        if (command.do !== 'later') outside.current.perform(command, own)
        else if (typeof command.after === 'number') after(command.after, () => sendLater(command.event))
        else {
          const isVerdict = command.after === 'verdictReaction'
          after(isVerdict ? REACTION_START_MS : 0, () => {
            const reaction = outside.current.getReactionDuration() ?? REACTION_MS
            after(isVerdict ? Math.max(REACTION_MS, reaction) : reaction, () => sendLater(command.event))
          })
        }
      }
    },
    [after],
  )

  const send = useCallback(
    (event: LessonEvent) => {
      const step = lessonStep(latest.current, event, Date.now())
      latest.current = step.run
      setRun(step.run)
      carryOut(step, send)
    },
    [carryOut],
  )
  useEffect(() => {
    if (isPaused) return
    for (const event of held.current.splice(0)) send(event)
  }, [isPaused, send])

  const hasStarted = useRef(false)
  useEffect(() => {
    if (!hasStarted.current) {
      hasStarted.current = true
      carryOut(first, send)
    }
    const pending = timers.current
    return () => {
      for (const timer of pending) clearTimeout(timer)
      pending.clear()
    }
  }, [first, carryOut, send])

  return { run, send }
}
