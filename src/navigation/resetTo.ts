/** The action for `navigation.dispatch` that opens a screen with nothing beneath it. */
export const resetTo = (name: string, params?: object) => ({
  type: 'RESET',
  payload: { index: 0, routes: [{ name, params }] },
})
