/**
 * Settings come from the environment at build time. `src/core/buildEnv.ts` is the one place
 * in the app that reads them again.
 */
/** @type {import('expo/config').ExpoConfig} */
const config = {
  name: 'Zuvo AI',
  slug: 'zuvo-ai',
  scheme: 'dedevu',
  version: '2.2.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/dedevu.png',
  ios: { bundleIdentifier: 'com.dedevu.mobile', supportsTablet: false },
  android: { package: 'com.dedevu.mobile' },
  web: { output: 'single', bundler: 'metro', favicon: './assets/favicon.png' },
  plugins: [
    ['expo-router', { root: 'src/routes', asyncRoutes: { web: true, default: false } }],
    'expo-font',
    'expo-localization',
    'expo-audio',
    'expo-video',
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
