import { useNavigationContainerRef, usePathname } from 'expo-router'
import { useEffect, useRef } from 'react'
import { startAuthFlow } from './services/authFlowDriver'

/** Takes each learner to where they belong. Mounted once, beside the root stack; draws nothing. */
export function RouterAuthSupervisor() {
  const pathname = usePathname()
  const container = useNavigationContainerRef()
  const startPath = useRef(pathname)
  const flow = useRef<ReturnType<typeof startAuthFlow>>(undefined)

  useEffect(() => {
    const own = startAuthFlow(startPath.current, container)
    flow.current = own
    return own.stop
  }, [container])

  useEffect(() => flow.current?.changePath(pathname), [pathname])
  return null
}
