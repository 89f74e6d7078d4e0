import { isRecord } from '@/core/isRecord'

/** What the chat tab's address asks for. A parameter counts when it is a text that isn't blank. */
export function readChatRoute(params: unknown) {
  const read = (name: string) => {
    const [value] = [isRecord(params) ? params[name] : undefined].flat()
    return (typeof value === 'string' && value.trim()) || undefined
  }
  const source = (['direct', 'scheduled'] as const).find((known) => known === read('source'))
  return {
    sessionId: read('sessionId'),
    isCall: read('mode') === 'call',
    call: {
      callId: read('callId'),
      notificationId: read('notificationId'),
      entryPoint: read('entryPoint'),
      source,
    },
    returnsToDrama: read('returnTo') === 'storyDramaDetail',
    cameFromCall: read('cameFromCall') === 'true',
  }
}

type NavigatorState = { index?: number; routes?: readonly { name: string; state?: NavigatorState }[] }

/** The tabs that have a drama's page on top. */
export const tabsShowingDrama = ({ routes = [] }: NavigatorState = {}): string[] =>
  routes
    .filter(
      ({ state }) => state?.routes?.[state.index ?? state.routes.length - 1]?.name === 'drama/[dramaId]',
    )
    .map(({ name }) => name)
