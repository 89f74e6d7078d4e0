/** How long something new ignores touches: longer than the pause of a double tap, shorter than anybody reads. */
export const SHIELD_MS = 300

/** What appears later than this after a touch was not brought by it, and nobody is tapping twice. */
export const AFTER_TOUCH_MS = 1000
