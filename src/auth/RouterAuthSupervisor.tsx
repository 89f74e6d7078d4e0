import { useNavigationContainerRef, usePathname, useUnstableGlobalHref } from 'expo-router'
import { useEffect, useRef } from 'react'
import { startAuthFlow } from './services/authFlowDriver'

/** Takes each learner to where they belong. Mounted once, beside the root stack; draws nothing. */
export function RouterAuthSupervisor() {
  const pathname = usePathname()
  const address = useUnstableGlobalHref()
  const query = address.slice(address.search(/\?|$/))
  const container = useNavigationContainerRef()
  const start = useRef([pathname, query] as const)
  const flow = useRef<ReturnType<typeof startAuthFlow>>(undefined)

  useEffect(() => {
    const own = startAuthFlow(container, ...start.current)
    flow.current = own
    return own.stop
  }, [container])

  useEffect(() => flow.current?.changePath(pathname, query), [pathname, query])
  return null
}
