import { Redirect, useLocalSearchParams } from 'expo-router'
import { useEffect } from 'react'
import { readStringParam } from '@/navigation/routeParamReaders'
import { attribution } from '@/platform/attribution'

/** An invitation: its code is kept for after the sign-in, and the app opens as always. */
export function Referral() {
  const params = useLocalSearchParams()
  const code = readStringParam(params.code ?? params.referral_code)
  useEffect(() => {
    if (code) attribution.openedLink(`dedevu://referral?code=${encodeURIComponent(code)}`)
  }, [code])
  return <Redirect href="/" />
}
