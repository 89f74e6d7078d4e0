/** A report of a player's own may be as old as this when it is heard, in seconds. */
const LATE_S = 0.2

/**
 * The time of a player that isn't asked for it over and over: on Android each question waits for the thread that
 * draws. It is asked once after every `forget`; from then on its time is reckoned.
 */
export function createPlayClock(ask: () => { seconds: number; speed: number }) {
  let told: { seconds: number; speed: number; at: number } | null = null
  const now = () => {
    told ??= { ...ask(), at: Date.now() }
    return told.seconds + ((Date.now() - told.at) / 1000) * told.speed
  }
  return {
    now,
    /** It has been moved, started or stopped. */
    forget() {
      told = null
    },
    /** `speed` is 0 while it stands still. What is merely late doesn't turn a running clock back. */
    hear(seconds: number, speed: number) {
      const isMerelyLate = speed > 0 && told?.speed === speed && now() >= seconds && now() - seconds < LATE_S
      if (!isMerelyLate) told = { seconds, speed, at: Date.now() }
    },
  }
}
