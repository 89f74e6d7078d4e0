import { createContext, type ReactNode, useCallback, useContext, useMemo, useState } from 'react'

interface AppRoutingReady {
  appRoutingReady: boolean
  markAppRoutingReady: () => void
}

const Context = createContext<AppRoutingReady | null>(null)

/** Knows whether the first screens have settled, for those who must not open another one before. */
export function AppRoutingReadyProvider({ children }: { children: ReactNode }) {
  const [appRoutingReady, setReady] = useState(false)
  const markAppRoutingReady = useCallback(() => setReady(true), [])
  const value = useMemo(
    () => ({ appRoutingReady, markAppRoutingReady }),
    [appRoutingReady, markAppRoutingReady],
  )
  return <Context.Provider value={value}>{children}</Context.Provider>
}

export function useAppRoutingReady(): AppRoutingReady {
  const value = useContext(Context)
  if (!value) throw new Error('useAppRoutingReady must be used within AppRoutingReadyProvider')
  return value
}
