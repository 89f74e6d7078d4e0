import { useFonts } from 'expo-font'
import { latinFaces } from './latinFaces'

/** True once the app's faces can be drawn, or can't be had: then the system's font stands in. */
export function useAppFonts(): boolean {
  const [loaded, error] = useFonts(latinFaces)
  return loaded || error !== null
}
