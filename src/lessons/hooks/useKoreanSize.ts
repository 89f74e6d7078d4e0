import { useAppWindow } from '@/ui/useAppWindow'
import { getKoreanSize } from '../model/koreanSize'

/** Finds type sizes that fit after the phone has enlarged them for the learner. */
export function useKoreanSize() {
  const { fontScale } = useAppWindow()
  return (text: string, width: number, largest: number, smallest?: number) =>
    getKoreanSize(text, width / fontScale, largest, smallest)
}
