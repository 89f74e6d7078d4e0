/** What is Kotlin or Swift on a phone. The framework's preset has hollow stand-ins for all that isn't named here. */
import 'react-native-gesture-handler/jestSetup'
import './engine'
import './dialogs'
import './files'

jest.mock('expo-audio', () => require('./audio'))
jest.mock('expo-video', () => require('./video'))
jest.mock('expo-speech-recognition', () => require('./recognizer'))

jest.mock(
  '../../node_modules/expo-notifications/build/NotificationsEmitterModule',
  () => require('./notifications').emitter,
)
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

jest.mock('expo-application', () => ({ nativeApplicationVersion: require('../../package.json').version }))
jest.mock('expo-constants', () => ({
  ...jest.requireActual('expo-constants'),
  __esModule: true,
  default: { executionEnvironment: 'bare', expoConfig: require('../../app.config') },
}))
jest.mock('expo/src/environment/ExpoGo', () => ({ isRunningInExpoGo: () => false }))
jest.mock('expo-device', () => ({ isDevice: true }))
jest.mock('expo-localization', () => ({ getLocales: () => [{ languageCode: 'en', languageTag: 'en-US' }] }))
jest.mock('expo-updates', () => ({ isEnabled: false, useUpdates: () => ({}) }))
jest.mock('react-native-view-shot', () => ({ captureRef: async () => 'file:///cache/capture.png' }))
jest.mock('react-native-webview', () => {
  const { Component } = require('react')
  return {
    WebView: class extends Component {
      injectJavaScript() {}
      render = () => null
    },
  }
})
jest.mock('@react-native-google-signin/google-signin', () => ({
  statusCodes: {},
  isErrorWithCode: () => false,
  GoogleSignin: {
    configure() {},
    hasPlayServices: async () => true,
    signIn: async () => ({ type: 'success', data: { idToken: 'from-google' } }),
  },
}))

jest.mock('expo-apple-authentication', () => ({
  AppleAuthenticationScope: { FULL_NAME: 0, EMAIL: 1 },
  isAvailableAsync: async () => process.env.EXPO_OS === 'ios',
  signInAsync: async () => ({ identityToken: 'from-apple', fullName: null }),
}))

// The bundler's list of the route files.
jest.mock('expo-router/_ctx', () => ({
  ctx: require('expo-router/build/testing-library/context-stubs').requireContext(
    `${process.cwd()}/src/routes`,
  ),
}))

// These libraries bring their own.
jest.mock('react-native-nitro-modules', () => ({}))
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default)
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)

// Animations are parsed as on a phone, and then go nowhere.
jest.mock('react-native-reanimated/lib/module/css/native/proxy')
