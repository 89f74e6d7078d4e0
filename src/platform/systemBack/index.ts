import type { BackRouter, IsOver } from './types'

/** A phone reports its back button to `BackHandler` and to the router by itself. */
export function startSystemBack(_router: BackRouter, _isOver: IsOver) {}
