/** What a rule answers to an event: how things stand now, and what has to be done about it. */
export type Step<State, Command> = { state: State; commands: Command[] }

/** Without commands it suits every rule. */
export const step = <State, Command = never>(state: State, ...commands: Command[]): Step<State, Command> => ({
  state,
  commands,
})
