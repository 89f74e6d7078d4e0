import type { Tabs } from 'expo-router/js-tabs'
import type { ComponentProps } from 'react'

/**
 * The `UNSTABLE_router` of the main tabs. The router's own replacing loses the way back of some tabs and not of
 * others; a jump keeps it for all: from any tab, the system's back leads to the first one before it leaves the app.
 */
export const backToFirstTab: ComponentProps<typeof Tabs>['UNSTABLE_router'] = (original) => ({
  getStateForAction: (state, action, options) =>
    original.getStateForAction(
      state,
      action.type === 'REPLACE' ? { ...action, type: 'JUMP_TO' } : action,
      options,
    ),
})
