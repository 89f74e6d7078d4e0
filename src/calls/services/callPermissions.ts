import { i18n } from '@/core/i18n'
import { NotificationService } from '@/notifications/notificationService'
import { microphone } from '@/platform/audioRecording'
import { device } from '@/platform/device'
import { confirmDialog } from '@/platform/dialog'
import { links } from '@/platform/links'
import { warnAs, warnOfRoom } from './warn'

const PERMISSIONS = ['notification', 'microphone'] as const

type Permission = (typeof PERMISSIONS)[number]
/** "denied": the learner may be asked again. "blocked": only the settings can change it. */
type PermissionState = 'granted' | 'denied' | 'blocked'

export type CallPermissionResult = {
  states: Record<Permission, PermissionState>
  deniedPermissions: Permission[]
  blockedPermissions: Permission[]
}

async function askForMicrophone() {
  const known = await microphone.get()
  return known.status === 'granted' || !known.canAskAgain ? known : microphone.ask()
}

async function stateOf(
  answer: Promise<{ status: string; canAskAgain: boolean }>,
  failure: string,
): Promise<PermissionState> {
  try {
    const { status, canAskAgain } = await answer
    return status === 'granted' ? 'granted' : canAskAgain ? 'denied' : 'blocked'
  } catch (error) {
    warnAs('CallPracticePermissions')(failure, error)
    return 'blocked'
  }
}

/** Asks for what is missing, one after the other: each origin demands one of the two. Never fails. */
export async function ensureCallPracticePermissions(): Promise<CallPermissionResult> {
  const states = {
    notification: await stateOf(NotificationService.requestPermissions(), 'Notification permission failed'),
    microphone: await stateOf(askForMicrophone(), 'Microphone permission failed'),
  }
  return {
    states,
    deniedPermissions: PERMISSIONS.filter((name) => states[name] === 'denied'),
    blockedPermissions: PERMISSIONS.filter((name) => states[name] === 'blocked'),
  }
}

/** Says how to allow what was refused. */
export async function showCallPermissionAlert(
  name: Permission,
  { states }: CallPermissionResult,
): Promise<void> {
  const permissions = i18n.t(`chat.call.permissions.${name}`)
  if (states[name] === 'denied') {
    return void confirmDialog({
      title: i18n.t('chat.call.permissions.requiredTitle'),
      text: i18n.t('chat.call.permissions.requiredDescription', { permissions }),
    })
  }
  const title = i18n.t('chat.call.permissions.blockedTitle')
  // A page can't open the browser's settings.
  if (device.os === 'web')
    return void confirmDialog({
      title,
      text: i18n.t('chat.call.permissions.blockedDescriptionWeb', { permissions }),
    })
  const answer = await confirmDialog({
    title,
    text:
      device.os === 'ios'
        ? i18n.t('chat.call.permissions.blockedDescriptionIos', { permissions })
        : i18n.t('chat.call.permissions.blockedDescriptionAndroid', { permissions }),
    buttons: [
      { key: 'later', label: i18n.t('chat.call.permissions.notNow'), style: 'cancel' },
      { key: 'settings', label: i18n.t('chat.call.permissions.openSettings') },
    ],
  })
  if (answer === 'settings')
    await links.openSettings().catch((error) => warnOfRoom('Failed to open app settings', error))
}
