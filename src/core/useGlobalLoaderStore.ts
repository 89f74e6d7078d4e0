import { useLayoutEffect } from 'react'
import { create } from 'zustand'

interface GlobalLoaderState {
  count: number
  show: () => void
  hide: () => void
  reset: () => void
}

/** Each operation that keeps the learner waiting holds the overlay once; the last one to let go hides it. */
export const useGlobalLoaderStore = create<GlobalLoaderState>((set) => ({
  count: 0,
  show: () => set(({ count }) => ({ count: count + 1 })),
  hide: () => set(({ count }) => ({ count: Math.max(0, count - 1) })),
  reset: () => set({ count: 0 }),
}))

export const selectIsGlobalLoaderVisible = ({ count }: GlobalLoaderState) => count > 0

/** Holds the overlay while the caller is there and keeps the learner waiting. */
export function useGlobalLoader(isWaiting: boolean): void {
  useLayoutEffect(() => {
    if (!isWaiting) return
    const loader = useGlobalLoaderStore.getState()
    loader.show()
    return loader.hide
  }, [isWaiting])
}
