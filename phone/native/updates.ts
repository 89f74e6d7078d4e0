import { NativeModule } from 'expo-modules-core'

/** What the app was built with, and what its server has. Constants are read when the app loads: set them before. */
export const updateServer = { isEnabled: false, isEmbeddedLaunch: true, hasNewer: false }
/** How often the app was started anew. */
export const restarts = { count: 0 }

type Context = Record<string, unknown> & { sequenceNumber: number }
type Events = { 'Expo.nativeUpdatesStateChangeEvent'(event: { context: Context }): void }

let context: Context = {
  isUpdateAvailable: false,
  isUpdatePending: false,
  isChecking: false,
  isDownloading: false,
  restartCount: 0,
  sequenceNumber: 0,
}

function change(changes: Partial<Context>) {
  context = { ...context, ...changes, sequenceNumber: context.sequenceNumber + 1 }
  native.emit('Expo.nativeUpdatesStateChangeEvent', { context })
}

function needServer(what: string) {
  if (!updateServer.isEnabled) throw new Error(`${what} is not supported when expo-updates is not enabled.`)
}

const native = Object.assign(new NativeModule<Events>(), {
  initialContext: context,
  // The tests stand for a release, where nothing is held back.
  shouldDeferToNativeForAPIMethodAvailabilityInDevelopment: true,
  async checkForUpdateAsync() {
    needServer('Updates.checkForUpdateAsync()')
    change({ isChecking: true })
    change({ isChecking: false, isUpdateAvailable: updateServer.hasNewer })
    return { isAvailable: updateServer.hasNewer, isRollBackToEmbedded: false }
  },
  async fetchUpdateAsync() {
    needServer('Updates.fetchUpdateAsync()')
    change({ isDownloading: true })
    await new Promise((resolve) => setTimeout(resolve, 300))
    change({ isDownloading: false, isUpdatePending: updateServer.hasNewer })
    return { isNew: updateServer.hasNewer, isRollBackToEmbedded: false }
  },
  /** Also where there is no server. */
  async reload() {
    restarts.count += 1
  },
})
for (const name of ['isEnabled', 'isEmbeddedLaunch'] as const)
  Object.defineProperty(native, name, { get: () => updateServer[name] })

export default native
