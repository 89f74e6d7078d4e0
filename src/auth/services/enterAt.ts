import { type Href, router, type useNavigationContainerRef } from 'expo-router'

export type Container = ReturnType<typeof useNavigationContainerRef>

/** Opens a screen in place of everything that has been opened since the start. */
export function enterAt(href: Href): void {
  if (router.canDismiss()) router.dismissAll()
  router.replace(href)
}

/** Opens the landing and forgets all other screens: they hold what the last learner saw. */
export function enterAtLanding(container: Container): void {
  const stack = container.isReady() ? container.getRootState().routes[0]?.state : undefined
  if (!stack?.key) {
    router.replace('/login')
    return
  }
  container.dispatch({
    type: 'RESET',
    payload: { ...stack, index: 0, routes: [{ name: 'login' }] },
    target: stack.key,
  })
}
