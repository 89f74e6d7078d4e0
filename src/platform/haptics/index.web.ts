export const haptics = {
  tick: () => {
    try {
      globalThis.navigator?.vibrate?.(5)
    } catch {
      // Some browsers refuse before the first touch.
    }
  },
}
