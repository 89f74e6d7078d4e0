import { useEffect, useState } from 'react'

/** True once something has lasted so long. Another `round` begins anew. */
export function useLasting(isOn: boolean, ms: number, round = 0): boolean {
  const [lasting, setLasting] = useState<number | null>(null)
  useEffect(() => {
    if (!isOn) return setLasting(null)
    const timer = setTimeout(() => setLasting(round), ms)
    return () => clearTimeout(timer)
  }, [isOn, ms, round])
  return lasting === round
}
