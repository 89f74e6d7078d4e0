/** What is Kotlin or Swift on a phone. The framework's preset has hollow stand-ins for all that isn't named here. */
import 'react-native-gesture-handler/jestSetup'
import { Platform } from 'react-native'
import './engine'
import './dialogs'
import './files'
import './sheets'
import './signIn'
import './statusBar'

// A press on Android draws a ripple: ReactViewManager.kt takes these commands.
Object.assign(require('../../node_modules/react-native/Libraries/Components/View/ViewNativeComponent'), {
  Commands: { hotspotUpdate() {}, setPressed() {} },
})
Object.defineProperty(Platform, 'Version', { value: Platform.OS === 'android' ? 36 : '27.0' })

jest.mock('expo-audio', () => require('./audio'))
jest.mock('expo-video', () => require('./video'))
jest.mock('expo-speech-recognition', () => require('./recognizer'))

jest.mock(
  '../../node_modules/expo-notifications/build/NotificationsEmitterModule',
  () => require('./notifications').emitter,
)
jest.mock('../../node_modules/expo-notifications/build/NotificationsHandlerModule', () => ({
  __esModule: true,
  default: require('./notifications').handler,
}))
jest.mock(
  '../../node_modules/expo-notifications/build/NotificationScheduler',
  () => require('./notifications').scheduler,
)
jest.mock(
  '../../node_modules/expo-notifications/build/NotificationPermissionsModule',
  () => require('./notifications').permissions,
)

jest.mock(
  '../../node_modules/expo-notifications/build/NotificationChannelManager',
  () => require('./notifications').channels,
)
jest.mock('../../node_modules/expo-notifications/build/NotificationChannelGroupManager', () => ({}))

jest.mock('../../node_modules/expo-network/build/ExpoNetwork', () => ({
  __esModule: true,
  default: require('./network').networkModule,
}))
jest.mock('react-native-mmkv', () => require('./keyValueStore'))

jest.mock('expo-application', () => ({ nativeApplicationVersion: require('../../package.json').version }))
jest.mock('expo-constants', () => ({
  ...jest.requireActual('expo-constants'),
  __esModule: true,
  default: { executionEnvironment: 'bare', expoConfig: require('../../app.config') },
}))
jest.mock('expo/src/environment/ExpoGo', () => ({ isRunningInExpoGo: () => false }))
jest.mock('expo-device', () => ({ isDevice: true }))
jest.mock('../../node_modules/expo-localization/build/ExpoLocalization', () => ({
  __esModule: true,
  ...require('./locale'),
}))
jest.mock('../../node_modules/expo-updates/build/ExpoUpdates', () => ({
  __esModule: true,
  ...require('./updates'),
}))
jest.mock('react-native-view-shot', () => ({ captureRef: require('./sheets').captureRef }))
jest.mock('react-native-webview', () => {
  const { Component } = require('react')
  return {
    WebView: class extends Component {
      injectJavaScript() {}
      render = () => null
    },
  }
})
jest.mock('../../node_modules/expo-apple-authentication/build/ExpoAppleAuthentication', () => ({
  __esModule: true,
  default: require('./signIn').appleAuthentication,
}))
jest.mock('../../node_modules/expo-sharing/build/SharingNativeModule', () => ({
  __esModule: true,
  default: require('./sheets').sharing,
}))
jest.mock('../../node_modules/expo-store-review/build/ExpoStoreReview', () => ({
  __esModule: true,
  default: require('./sheets').storeReview,
}))
jest.mock('../../node_modules/expo-local-authentication/build/ExpoLocalAuthentication', () => ({
  __esModule: true,
  default: require('./sheets').localAuthentication,
}))
// The bundler's list of the route files.
jest.mock('expo-router/_ctx', () => {
  const { requireContext } = require('expo-router/build/testing-library/context-stubs')
  const files = requireContext(`${process.cwd()}/src/routes`)
  const { startSlowly } = require('./slowness')
  return { ctx: Object.assign((name: string) => startSlowly(name, files(name)), files) }
})

// These libraries bring their own.
jest.mock('react-native-worklets', () => require('react-native-worklets/lib/module/mock'))
jest.mock('react-native-nitro-modules', () => ({}))
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default)
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)

// Animations are parsed as on a phone, and then go nowhere.
jest.mock('react-native-reanimated/lib/module/css/native/proxy')
