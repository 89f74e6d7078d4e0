import { createContext, type ReactNode, useContext } from 'react'

export interface NpsContext {
  type: string
  courseId?: string
  courseTitle?: string
  courseItemId?: string
  courseItemTitle?: string
  sceneId: string | null
  sceneTitle: string | null
}

interface Nps {
  /** Whether the survey opened; `onDismiss` follows only then. */
  triggerNps: (context: NpsContext, onDismiss: () => void) => boolean
  shouldShowNps: () => boolean
}

const Context = createContext<Nps | null>(null)
const neverShown: Nps = { triggerNps: () => false, shouldShowNps: () => false }

export function NpsProvider({ children }: { children: ReactNode }) {
  return <Context.Provider value={neverShown}>{children}</Context.Provider>
}

export function useNps(): Nps {
  const value = useContext(Context)
  if (!value) throw new Error('useNps must be used within an NpsProvider')
  return value
}
