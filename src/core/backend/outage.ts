import type { SupabaseClient } from '@supabase/supabase-js'
import { create } from 'zustand'
import { isConnectionFailure } from '@/core/connectionFailure'
import { appState } from '@/platform/appState'
import { network } from '@/platform/network'
import { isTableRead, urlOf } from './guardedFetch'

const AGAIN_MS = 8000
const LONGEST_MS = 60_000
/** After this long without a failure, the next one is another outage. */
const CALM_MS = 3 * LONGEST_MS
/** A backend that is still too busy fails again within this time, once all that had failed is asked again. */
const RELAPSE_MS = 30_000

/** Whether the last request that failed was refused: the backend is there, and busy or broken. */
export const useOutage = create(() => ({ isRefused: false }))

/** 511 comes from a network that wants a password. */
const isRefusal = (status: number) => status === 429 || (status >= 500 && status !== 511)
/** It may be about this one request, which the database can't carry out. */
const OWN_FAULT = 500

/** Whether the backend was out of reach, or refused to be asked at all. */
async function isUnanswered(answer: Promise<Response>): Promise<boolean> {
  const { status, error } = await answer.then(
    ({ status }) => ({ status, error: null }),
    (error: Error) => ({ status: (error.cause as Partial<Response> | undefined)?.status ?? 0, error }),
  )
  const isRefused = isRefusal(status)
  // What was never sent, for want of a valid token, has no cause of its own: that is what became of the renewal.
  const isUnsent = error?.name === 'NoConnectionError' && !error.cause
  if (isRefused || (error && !isUnsent)) useOutage.setState({ isRefused })
  return error ? isConnectionFailure(error) : isRefused && status !== OWN_FAULT
}

/**
 * No system tells when a backend is back that was down or busy. So the last read that it left unanswered is asked again
 * now and then, in place of all that waits, and its answer counts as a connection that is back.
 *
 * Then much is read at once, which may be too much again for a busy backend: the longer its trouble has lasted, the
 * longer it is left alone.
 */
export function outageWatch(getClient: () => SupabaseClient, send: typeof fetch): typeof fetch {
  let unanswered: (() => Promise<Response>) | undefined
  let firstFailure = 0
  let isOverAt = 0
  // A device without a connection may have nothing to ask, and what was refused earlier says nothing any more.
  network.onChange((isOnline) => isOnline || useOutage.setState({ isRefused: false }))

  function watch(ask: () => Promise<Response>) {
    // A connection that is back is told by the system.
    if (!network.isOnline()) return
    const now = Date.now()
    if (now > isOverAt) firstFailure = now
    isOverAt = now + CALM_MS
    const pause = Math.min(Math.max((now - firstFailure) / 2, AGAIN_MS), LONGEST_MS)
    if (!unanswered) setTimeout(lookAgain, pause)
    unanswered = ask
  }
  async function lookAgain() {
    const ask = unanswered!
    unanswered = undefined
    // Coming back to the app is a moment to try again anyway.
    if (appState.current() !== 'active') return
    // Without a valid token nothing would be asked.
    const answer = getClient().auth.getSession().then(ask)
    if (await isUnanswered(answer)) return watch(ask)
    isOverAt = Date.now() + RELAPSE_MS
    useOutage.setState({ isRefused: false })
    network.tellReconnect()
  }

  return (input, init) => {
    const ask = () => send(input, init)
    const answer = ask()
    const isRead = isTableRead(urlOf(input), init?.method)
    void isUnanswered(answer).then((isLost) => isLost && isRead && watch(ask))
    return answer
  }
}
