import { useEffect, useRef } from 'react'
import { useLatestRef } from '@/core/useLatestRef'
import { useRun } from '@/core/useRun'
import { wait } from '@/core/wait'
import {
  type LessonCommand,
  type LessonEvent,
  type LessonPosition,
  type LessonRules,
  type LessonRun,
  lessonStep,
  startLesson,
} from '../model/lessonRun'

export type LessonPerformer = (
  command: Exclude<LessonCommand, { type: 'later' }>,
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
) {
  const outside = useLatestRef({ getReactionDuration, isPaused })
  const held = useRef<LessonEvent[]>([])

  const { state: run, send } = useRun({
    category: 'useLessonRun',
    start: () => startLesson(rules, position, Date.now()),
    rule: (before, event: LessonEvent) => lessonStep(before, event, Date.now()),
    async carryOut(command, own) {
      if (command.type !== 'later') return perform(command, own)
      const { after, event } = command
      if (typeof after === 'number') await wait(after)
      else {
        const isVerdict = after === 'verdictReaction'
        await wait(isVerdict ? REACTION_START_MS : 0)
        const reaction = outside.current.getReactionDuration() ?? REACTION_MS
        await wait(isVerdict ? Math.max(REACTION_MS, reaction) : reaction)
      }
      if (outside.current.isPaused && event.type === 'due') held.current.push(event)
      else send(event)
    },
  })

  useEffect(() => {
    if (isPaused) return
    for (const event of held.current.splice(0)) send(event)
  }, [isPaused, send])

  return { run, send }
}
