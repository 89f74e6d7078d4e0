import { createAttribution } from './createAttribution'

/**
 * A browser's link is the address that the page was loaded from. The referral page hands its code over too, but a
 * newcomer can be led on to the landing before that page's script has arrived.
 */
export const attribution = createAttribution((openedLink) => {
  const address = globalThis.performance?.getEntriesByType?.('navigation')[0]?.name
  if (address && new URL(address).pathname === '/referral') openedLink(address)
})
