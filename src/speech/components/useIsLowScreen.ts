import { useAppWindow } from '@/ui/useAppWindow'

const LOWEST = 720

/** There is no room to spare: what a practice shows moves closer together. */
export const useIsLowScreen = (): boolean => useAppWindow().height < LOWEST
