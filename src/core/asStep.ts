/**
 * Sends the id of a step along with its procedure, so that it counts once however often it arrives: after a lost
 * answer, or from two tabs. The procedure asks `public.is_repeated_step` before it counts.
 */
export const asStep = <Call extends { setHeader(name: string, value: string): Call }>(
  stepId: string,
  call: Call,
): Call => call.setHeader('x-step-id', encodeURIComponent(stepId))
