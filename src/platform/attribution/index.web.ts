import { createAttribution } from './createAttribution'

/** A browser opens addresses, not links of the app: the referral page hands its code over itself. */
export const attribution = createAttribution(() => {})
