import { useTranslation } from 'react-i18next'
import { useOutage } from '@/core/backend/outage'
import { isConnectionFailure } from '@/core/connectionFailure'
import { i18n } from '@/core/i18n'
import { BusyIcon, OfflineIcon } from './icons'

const adviceFor = (isRefused: boolean) =>
  isRefused ? 'common:chat.errorDescription' : 'common:waiting.advice'

/** Whether a failure can be the connection's: a backend that refuses to answer is reached by it. */
export const mayBlameConnection = (error: unknown): boolean =>
  isConnectionFailure(error) && !useOutage.getState().isRefused

/** What can be done where something couldn't be loaded. The connection is blamed only where it may be at fault. */
export const getFailureAdvice = () => i18n.t(adviceFor(useOutage.getState().isRefused))

/** The same on a screen, with a picture of it. */
export function useFailure() {
  const { t } = useTranslation()
  const isRefused = useOutage((outage) => outage.isRefused)
  return { icon: isRefused ? BusyIcon : OfflineIcon, text: t(adviceFor(isRefused)) }
}
