import type { Tabs } from 'expo-router/js-tabs'
import type { ComponentProps } from 'react'

/**
 * The `UNSTABLE_router` of tabs in which back leads to the last one. Whoever comes from elsewhere gets back there at
 * once, whichever tabs they had opened before.
 */
export const backToLastTab: ComponentProps<typeof Tabs>['UNSTABLE_router'] = (original) => ({
  getStateForAction(state, action, options) {
    const result = original.getStateForAction(state, action, options)
    // Only a press in these tabs names its source, and only an action for them alone its target.
    const isEntry = action.type === 'NAVIGATE' && !action.source && !action.target
    if (!isEntry || typeof result !== 'object' || !result) return result
    return { ...result, state: { ...result.state, history: result.state.history?.slice(-1) } }
  },
})
