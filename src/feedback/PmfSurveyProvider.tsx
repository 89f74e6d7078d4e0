import { createContext, type ReactNode, useContext } from 'react'

interface PmfSurvey {
  /** Whether the survey was shown. */
  triggerPmfSurvey: () => Promise<boolean>
}

const Context = createContext<PmfSurvey | null>(null)
const neverShown: PmfSurvey = { triggerPmfSurvey: async () => false }

export function PmfSurveyProvider({ children }: { children: ReactNode }) {
  return <Context.Provider value={neverShown}>{children}</Context.Provider>
}

export function usePmfSurvey(): PmfSurvey {
  const value = useContext(Context)
  if (!value) throw new Error('usePmfSurvey must be used within a PmfSurveyProvider')
  return value
}
