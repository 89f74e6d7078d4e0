import { useIsFocused } from 'expo-router'
import { useEffect, useRef, useState } from 'react'
import type { OpenModalRoute } from './modalRouteOpeners'
import type { ModalRouteSnapshot } from './modalRoutePayload'

type AnyProps = Record<string, unknown>
type Callback = (...args: unknown[]) => unknown

/** The owner's side of one modal component. It outlives renders and knows the latest properties. */
function createOwner(open: OpenModalRoute, dismissName: string) {
  let props: AnyProps = {}
  let snapshot: ModalRouteSnapshot = { visible: false, contentProps: {} }
  let opened = false
  let dismissed = false
  /** The route has been drawn: from then on it answers itself. */
  let drawn = false
  const listeners = new Set<() => void>()
  const forwarders: Record<string, Callback> = {}

  const forward = (name: string) => {
    forwarders[name] ??= (...args) => (props[name] as Callback | undefined)?.(...args)
    return forwarders[name]
  }

  const publish = (visible: boolean) => {
    const contentProps = Object.fromEntries(
      Object.entries(props).map(([name, value]) => [
        name,
        typeof value === 'function' ? forward(name) : value,
      ]),
    )
    snapshot = { visible, contentProps }
    if (!visible) {
      opened = false
      dismissed = false
    }
    for (const listener of listeners) listener()
  }

  const dismiss = () => {
    if (dismissed || !snapshot.visible) return
    dismissed = true
    ;(props[dismissName] as Callback | undefined)?.()
  }

  return {
    update(visible: boolean, latest: AnyProps) {
      props = latest
      publish(visible)
      if (!visible || opened) return
      opened = true
      drawn = false
      dismissed = false
      open({
        getSnapshot: () => snapshot,
        subscribe: (listener) => {
          drawn = true
          listeners.add(listener)
          return () => {
            listeners.delete(listener)
          }
        },
        closeFromRouteDismiss: dismiss,
      })
    },
    /** The learner is back before the route's script was there. */
    returned() {
      if (opened && !drawn) dismiss()
    },
    leave() {
      if (snapshot.visible) publish(false)
    },
  }
}

/**
 * Shows a modal that is a route of its own for as long as `visible` holds. The component that calls it draws
 * nothing. Each showing ends in one answer: a callback of the content, or `dismissName` when the learner
 * leaves it by a swipe or the system's back.
 */
export function useModalRoute<Props extends object>(
  open: OpenModalRoute,
  { visible, ...props }: Props & { visible: boolean },
  dismissName: keyof Props & string,
) {
  const [owner] = useState(() => createOwner(open, dismissName))
  useEffect(() => owner.update(visible, props))
  useEffect(() => () => owner.leave(), [owner])

  const isFocused = useIsFocused()
  const wasFocused = useRef(isFocused)
  useEffect(() => {
    if (isFocused && !wasFocused.current) owner.returned()
    wasFocused.current = isFocused
  }, [isFocused, owner])
}
