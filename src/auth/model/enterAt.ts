import { type Href, router } from 'expo-router'

/** Opens a screen in place of everything that has been opened since the start. */
export function enterAt(href: Href): void {
  if (router.canDismiss()) router.dismissAll()
  router.replace(href)
}
