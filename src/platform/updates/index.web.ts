import type { Updates } from './types'

const idle = { isUpdateAvailable: false, isDownloading: false, isUpdatePending: false }

/** A page is as new as its last load. Like a phone's app it starts anew at its first screen. */
export const updates: Updates = {
  enabled: false,
  isUpdate: false,
  useState: () => idle,
  check: async () => {},
  fetch: async () => {},
  restart: async () => {
    // Without a connection the browser would leave the app for a page of its own.
    if (!navigator.onLine) throw new Error('The app can be loaded again once there is a connection')
    window.location.replace('/')
  },
}
