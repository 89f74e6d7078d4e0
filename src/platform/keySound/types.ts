/** The short sounds of the on-screen keyboards: a right key and a wrong one. */
export type KeySoundName = 'chime' | 'wrong'

export type KeySound = {
  /** Loads the sounds and keeps them until the returned function is called. */
  open: () => () => void
  /** Starts the sound at once, over earlier ones; silent while nobody has it open. Never fails. */
  play: (name: KeySoundName) => void
}
