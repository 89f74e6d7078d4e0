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

/** Uploads of source maps need the crash reporter's project. */
const { SENTRY_ORG: organization, SENTRY_PROJECT: project } = process.env
const crashReporter =
  organization && project ? [['@sentry/react-native/expo', { organization, project }]] : []

/** With a certificate, a phone runs only updates that were signed with its key. */
const { UPDATES_URL: url, UPDATES_CERTIFICATE: codeSigningCertificate } = process.env
const signing = codeSigningCertificate && {
  codeSigningCertificate,
  codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
}

/** What iOS says when it asks for the microphone, the recogniser, and the owner's face. */
const permissionTexts = {
  en: [
    'Zuvo AI listens while you practise speaking Korean.',
    'Zuvo AI turns your Korean into text to check your pronunciation.',
    'Zuvo AI can open for your face alone.',
  ],
  ja: [
    '韓国語を話す練習の間、Zuvo AIがマイクを使用します。',
    '発音を確認するため、Zuvo AIがあなたの韓国語を文字に変換します。',
    'Zuvo AIをあなたの顔だけで開けるようにします。',
  ],
  es: [
    'Zuvo AI te escucha mientras practicas coreano.',
    'Zuvo AI convierte tu coreano en texto para revisar tu pronunciación.',
    'Zuvo AI puede abrirse solo con tu rostro.',
  ],
  'zh-Hant': [
    '練習說韓語時，Zuvo AI 會使用麥克風。',
    'Zuvo AI 會將你說的韓語轉成文字，以檢查發音。',
    'Zuvo AI 可以只用你的臉部解鎖。',
  ],
  de: [
    'Zuvo AI hört zu, während du Koreanisch sprechen übst.',
    'Zuvo AI macht aus deinem Koreanisch Text, um deine Aussprache zu prüfen.',
    'Zuvo AI kann sich allein für dein Gesicht öffnen.',
  ],
  fr: [
    'Zuvo AI vous écoute pendant que vous pratiquez le coréen.',
    'Zuvo AI transcrit votre coréen pour vérifier votre prononciation.',
    'Zuvo AI peut s’ouvrir à votre seul visage.',
  ],
}
const [microphonePermission, speechRecognitionPermission, faceIDPermission] = permissionTexts.en
const languages = Object.keys(permissionTexts)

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
  android: {
    package: 'com.dedevu.mobile',
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
    adaptiveIcon: { foregroundImage: './assets/images/icon-foreground.png', backgroundColor: '#FF6767' },
    // The template and the libraries ask for these; the app uses none of them.
    blockedPermissions: ['SYSTEM_ALERT_WINDOW', 'READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE'].map(
      (name) => `android.permission.${name}`,
    ),
  },
  locales: Object.fromEntries(
    Object.entries(permissionTexts).map(([language, [microphone, recognition, face]]) => [
      language,
      {
        ios: {
          NSMicrophoneUsageDescription: microphone,
          NSSpeechRecognitionUsageDescription: recognition,
          NSFaceIDUsageDescription: face,
        },
      },
    ]),
  ),
  runtimeVersion: { policy: 'appVersion' },
  updates: url ? { url, ...signing } : { enabled: false },
  web: { output: 'single', bundler: 'metro', favicon: './assets/favicon.png' },
  plugins: [
    ['expo-router', { root: 'src/routes', asyncRoutes: { web: true, default: false } }],
    'expo-font',
    [
      'expo-splash-screen',
      { image: './assets/images/icon-foreground.png', imageWidth: 240, backgroundColor: '#FF6767' },
    ],
    ['expo-localization', { supportedLocales: languages }],
    ['expo-audio', { microphonePermission, enableBackgroundPlayback: false }],
    'expo-video',
    'expo-apple-authentication',
    ['expo-local-authentication', { faceIDPermission }],
    ['expo-notifications', { color: '#FF6767', defaultChannel: 'default' }],
    ...googleSignIn,
    ...crashReporter,
    ['expo-speech-recognition', { microphonePermission, speechRecognitionPermission }],
  ],
  experiments: { typedRoutes: true },
}

module.exports = config
