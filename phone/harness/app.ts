import { ExpoRoot, router } from 'expo-router'
import { ctx } from 'expo-router/_ctx'
import { getRouteInfoFromState } from 'expo-router/build/global-state/getRouteInfoFromState'
import { navigationRef } from 'expo-router/build/global-state/navigationRef'
import { createElement, Profiler } from 'react'
import { SUPABASE_ANON_KEY, SUPABASE_URL } from '@/core/runtimeConfig'
import { openStore } from '@/platform/keyValueStore'
import { qaBootstrapSecret } from '../../backend/settings'
import { noteChange, startPhone, stopPhone } from '../layout/photographer'
import { cleanup, render } from './render'
import { seen, until } from './screen'

export const routeFiles = ctx.keys()

/** A cold start from the phone's home screen. Once in a test file: modules keep their state. */
export function launch() {
  startPhone()
  const app = createElement(ExpoRoot, { context: ctx })
  render(createElement(Profiler, { id: 'app', onRender: noteChange }, app))
}

export const pathname = () =>
  navigationRef.isReady() ? getRouteInfoFromState(navigationRef.getRootState()).pathname : ''

/** The router draws home a moment before it has arrived there, and until then sends whoever goes elsewhere back. */
export const homeToOpen = () => until('home', () => seen('home-start-button') && pathname() === '/home')

const rootStack = () => navigationRef.getRootState().routes[0]!.state!
/** What lies on what: in a tab, or among the tabs and what is over them. */
export function openScreens(tab?: string) {
  const stack = rootStack()
  const tabs = stack.routes.find(({ name }) => name === '(tabs)')?.state
  const { routes = [] } = (tab ? tabs?.routes.find(({ name }) => name === tab)?.state : stack) ?? {}
  return routes.map(({ name }) => name)
}

/** Closes all that has been opened since the start. */
export async function goHome() {
  const open = async () => {
    router.navigate('/home')
    await homeToOpen()
  }
  // By then the router has done what it was asked before.
  await open()
  const stack = rootStack()
  const payload = { ...stack, index: 0, routes: [{ name: '(tabs)' }] }
  navigationRef.dispatchSync({ type: 'RESET', payload, target: stack.key })
  await open()
}

afterAll(() => {
  cleanup()
  stopPhone()
})

const SESSION_KEY = 'sb-127-auth-token'
const sessions = () => openStore('supabase-auth', { encrypted: true })

type Session = { access_token: string; user: { id: string; is_anonymous: boolean } }
export const session = (): Session => JSON.parse(sessions().getString(SESSION_KEY) ?? 'null')

async function ask(path: string, headers: Record<string, string>, body?: object) {
  const answer = await fetch(`${SUPABASE_URL}${path}`, {
    method: body ? 'POST' : 'GET',
    headers: { apikey: SUPABASE_ANON_KEY, 'content-type': 'application/json', ...headers },
    body: JSON.stringify(body),
  })
  if (!answer.ok) throw new Error(`${path} answered ${answer.status}: ${await answer.text()}`)
  return answer.json()
}

/** Before `launch`: the phone belongs to a new learner who has finished onboarding. */
export async function signInLearner() {
  const { session } = await ask(
    '/functions/v1/qa-bootstrap-session',
    { authorization: `Bearer ${SUPABASE_ANON_KEY}`, 'x-qa-bootstrap-secret': qaBootstrapSecret },
    { persona: 'learner', userEmail: `phone-${process.pid}-${Date.now()}@test.example` },
  )
  sessions().set(SESSION_KEY, JSON.stringify(session))
}

/** What the backend holds of the learner, read with their own rights. */
export const rows = (query: string): Promise<Record<string, unknown>[]> =>
  ask(`/rest/v1/${query}`, { authorization: `Bearer ${session().access_token}` })

/** As the learner's app could do it. */
export const insert = (table: string, row: object) =>
  ask(
    `/rest/v1/${table}?select=*`,
    { authorization: `Bearer ${session().access_token}`, prefer: 'return=representation' },
    row,
  )

export const procedure = (name: string, values: object, daysAgo = 0) =>
  ask(
    `/rest/v1/rpc/${name}`,
    {
      authorization: `Bearer ${session().access_token}`,
      'x-step-age-ms': `${daysAgo * 24 * 60 * 60 * 1000}`,
    },
    values,
  )
