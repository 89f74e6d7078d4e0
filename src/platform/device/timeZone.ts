import { Platform } from 'react-native'

/** What systems and browsers answer that know no place, or don't tell it. No database takes all of these for a zone. */
const NO_PLACE = /^(GMT|Etc\/(GMT|UTC|Unknown)|[+-].*)$/
/** Browsers that protect their users from being recognised put them all in Iceland, which goes by UTC. */
const HIDING_PLACE = 'Atlantic/Reykjavik'

export function deviceTimeZone(): string {
  try {
    const zone = Intl.DateTimeFormat().resolvedOptions().timeZone
    const isHidden = NO_PLACE.test(zone) || (Platform.OS === 'web' && zone === HIDING_PLACE)
    return isHidden ? 'UTC' : zone || 'UTC'
  } catch {
    return 'UTC'
  }
}
