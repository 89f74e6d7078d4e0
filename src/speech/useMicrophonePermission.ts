import { useCallback, useEffect, useRef, useState } from 'react'
import { LoggerService } from '@/core/loggerService'
import { appState } from '@/platform/appState'
import { microphone } from '@/platform/audioRecording'
import type { MicrophonePermission } from '@/platform/audioRecording/types'

const CATEGORY = 'useMicrophonePermission'

/** "prompt": never asked. "denied": may be asked again. "blocked": only the system's settings can change it. */
export type MicrophonePermissionState = 'unknown' | 'checking' | 'granted' | 'prompt' | 'denied' | 'blocked'

const REFUSED: readonly MicrophonePermissionState[] = ['prompt', 'denied', 'blocked']

function resolvePermissionState({ status, canAskAgain }: MicrophonePermission): MicrophonePermissionState {
  if (status === 'granted') return 'granted'
  if (status === 'undetermined') return 'prompt'
  return canAskAgain ? 'denied' : 'blocked'
}

/**
 * Whether the app may listen. `isRefused`: the recogniser says no, and knows better than the system's answer. A
 * refusal is read again when the learner comes back from the settings.
 */
export function useMicrophonePermission(isRefused: boolean) {
  const [permissionState, setPermissionState] = useState<MicrophonePermissionState>('unknown')
  const latest = useRef<MicrophonePermissionState>('unknown')
  const set = useCallback((next: MicrophonePermissionState) => {
    latest.current = next
    setPermissionState(next)
  }, [])

  const checkPermission = useCallback(async () => {
    set('checking')
    try {
      set(resolvePermissionState(await microphone.get()))
    } catch (error) {
      LoggerService.error(CATEGORY, 'Check failed', error)
      set('prompt')
    }
  }, [set])

  const requestPermission = useCallback(async () => {
    set('checking')
    try {
      set(resolvePermissionState(await microphone.ask()))
    } catch (error) {
      LoggerService.error(CATEGORY, 'Request failed', error)
      set('denied')
    }
    return latest.current === 'granted'
  }, [set])

  useEffect(() => {
    if (isRefused) set('blocked')
  }, [isRefused, set])

  useEffect(() => {
    microphone.get().then(
      (answer) => {
        if (latest.current === 'unknown') set(resolvePermissionState(answer))
      },
      () => {},
    )
    return appState.on((next) => {
      if (next === 'active' && REFUSED.includes(latest.current)) void checkPermission()
    })
  }, [checkPermission, set])

  return {
    permissionState,
    isGranted: permissionState === 'granted',
    shouldShowModal: REFUSED.includes(permissionState),
    modalVariant: permissionState === 'prompt' ? ('request' as const) : ('denied' as const),
    checkPermission,
    requestPermission,
  }
}
