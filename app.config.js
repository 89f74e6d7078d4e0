/**
 * Settings come from the environment at build time. `src/core/buildEnv.ts` is the one place
 * in the app that reads them again.
 */

/** Google's sign-in returns to the app through an address made from its client id for iOS. */
const googleClient = process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID?.split('.')[0]
const googleSignIn = googleClient
  ? [
      [
        '@react-native-google-signin/google-signin',
        { iosUrlScheme: `com.googleusercontent.apps.${googleClient}` },
      ],
    ]
  : []

/** @type {import('expo/config').ExpoConfig} */
const config = {
  name: 'Zuvo AI',
  slug: 'zuvo-ai',
  scheme: 'dedevu',
  version: '2.2.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/dedevu.png',
  ios: { bundleIdentifier: 'com.dedevu.mobile', supportsTablet: false, usesAppleSignIn: true },
  android: { googleServicesFile: process.env.GOOGLE_SERVICES_FILE, package: 'com.dedevu.mobile' },
  web: { output: 'single', bundler: 'metro', favicon: './assets/favicon.png' },
  plugins: [
    ['expo-router', { root: 'src/routes', asyncRoutes: { web: true, default: false } }],
    'expo-font',
    'expo-localization',
    'expo-audio',
    'expo-video',
    'expo-apple-authentication',
    ['expo-notifications', { color: '#FF6767', defaultChannel: 'default' }],
    ...googleSignIn,
    [
      'expo-speech-recognition',
      {
        microphonePermission: 'Zuvo AI listens while you practise speaking Korean.',
        speechRecognitionPermission: 'Zuvo AI turns your Korean into text to check your pronunciation.',
      },
    ],
  ],
  experiments: { typedRoutes: true },
}

module.exports = config
