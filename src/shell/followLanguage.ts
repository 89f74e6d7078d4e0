import { deviceLanguage, i18n } from '@/core/i18n'
import { LoggerService } from '@/core/loggerService'
import { appState } from '@/platform/appState'
import { updates } from '@/platform/updates'

/**
 * Android lets an app live on in another language, where iOS ends it. Much of what is on screen was put together in
 * the old one, so the app starts anew. Returns the way to stop.
 */
export const followLanguage = () =>
  appState.on((state) => {
    if (state !== 'active' || deviceLanguage() === i18n.language) return
    updates
      .restart()
      .catch((error: unknown) =>
        LoggerService.warn('followLanguage', 'The app keeps its language', { error }),
      )
  })
