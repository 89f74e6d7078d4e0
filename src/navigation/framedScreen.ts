import type { ReactElement } from 'react'

export type FramedScreen = { route: { name: string; params?: object }; children: ReactElement }

/**
 * A screen that still lies in its tab may be opened again with something else to show: as its key, this makes each
 * opening a screen of its own. The navigators above it are given the same parameters, but stay.
 */
export function openingOf({ params = {} }: FramedScreen['route']): string | undefined {
  const { payloadId, screen } = params as { payloadId?: string; screen?: string }
  return screen === undefined ? payloadId : undefined
}
