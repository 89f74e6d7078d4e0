import { StandInScreen } from '@/ui/StandInScreen'

export function SplashPreview() {
  return <StandInScreen title="Splash preview" />
}
