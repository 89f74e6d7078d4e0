import { useEffect } from 'react'
import { useLatestRef } from '@/core/useLatestRef'
import { network } from '@/platform/network'

/** For what says that it couldn't be loaded: tries again by itself as soon as there is a connection. */
export function useRetryOnReconnect(hasFailed: boolean, retry: (() => void) | undefined): void {
  const latest = useLatestRef(retry)
  useEffect(() => {
    if (hasFailed) return network.onReconnect(() => latest.current?.())
  }, [hasFailed, latest])
}
