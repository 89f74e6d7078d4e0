import type { Stack } from 'expo-router'
import type { ComponentProps } from 'react'

const TABS = '(tabs)'

/**
 * The `UNSTABLE_router` of the root stack. Whatever lies over the tabs gives way when one of their screens is opened:
 * left to itself, the router would open it in a second set of tabs on top.
 */
export const oneSetOfTabs: ComponentProps<typeof Stack>['UNSTABLE_router'] = (original) => ({
  getStateForAction(state, action, options) {
    const { name } = (action.payload ?? {}) as { name?: string }
    const opensTabs = name === TABS && /^(NAVIGATE|PUSH|REPLACE)$/.test(action.type)
    const liesBelow = state.routes.slice(0, state.index).some((route) => route.name === TABS)
    return original.getStateForAction(
      state,
      opensTabs && liesBelow ? { ...action, type: 'POP_TO' } : action,
      options,
    )
  },
})
