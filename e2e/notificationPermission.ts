import type { Page } from '@playwright/test'

/** The browser has not been asked for notifications yet, and will give this answer. */
export const willAnswer = (page: Page, answer: 'granted' | 'denied') =>
  page.addInitScript((given) => {
    let permission = sessionStorage.getItem('permission') ?? 'default'
    Object.defineProperty(Notification, 'permission', { get: () => permission })
    Notification.requestPermission = async () => {
      permission = given
      sessionStorage.setItem('permission', given)
      return given
    }
  }, answer)
