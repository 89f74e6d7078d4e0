import { useSystemBack } from './useSystemBack'

/** Takes the system's back while it is drawn: for a screen that wants it only at times. */
export function SystemBack({ onBack }: { onBack: () => void }) {
  useSystemBack(onBack)
  return null
}
