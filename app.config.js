/**
 * Settings come from the environment at build time. `src/core/buildEnv.ts` is the one place
 * in the app that reads them again.
 */

/** Both stores refuse a number that they have seen. */
const build = Number(process.env.BUILD_NUMBER || 1)
if (!Number.isInteger(build) || build < 1)
  throw new Error(`BUILD_NUMBER is "${process.env.BUILD_NUMBER}": set a whole number from 1.`)

/** Apple's question about encryption. Without an answer it asks again with each upload. */
const { USES_NON_EXEMPT_ENCRYPTION: encryption } = process.env
if (encryption && !/^(true|false)$/.test(encryption))
  throw new Error(`USES_NON_EXEMPT_ENCRYPTION is "${encryption}": set true or false.`)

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

/** By the names that styles use. Both systems have them before the app draws anything. */
const faces = Object.entries({ Regular: 400, Medium: 500, SemiBold: 600, Bold: 700 }).map(
  ([name, weight]) => ({
    fontFamily: `Poppins-${name}`,
    fontDefinitions: [
      { weight, path: `@expo-google-fonts/poppins/${weight}${name}/Poppins_${weight}${name}.ttf` },
    ],
  }),
)

/** What iOS says when it asks for the microphone, the recogniser, the owner's face, and a place in the photos. */
const permissionTexts = {
  en: [
    'Zuvo AI listens while you practise speaking Korean.',
    'Zuvo AI turns your Korean into text to check your pronunciation.',
    'Zuvo AI can open for your face alone.',
    'Zuvo AI saves the picture of your streak to your photos.',
  ],
  ja: [
    '韓国語を話す練習の間、Zuvo AIがマイクを使用します。',
    '発音を確認するため、Zuvo AIがあなたの韓国語を文字に変換します。',
    '顔認証でZuvo AIを開けるようにします。',
    '連続日数の画像を、Zuvo AIが写真に保存します。',
  ],
  es: [
    'Zuvo AI te escucha mientras practicas coreano.',
    'Zuvo AI convierte tu coreano en texto para revisar tu pronunciación.',
    'Zuvo AI puede abrirse solo con tu rostro.',
    'Zuvo AI guarda la imagen de tu racha en tus fotos.',
  ],
  'zh-Hant': [
    '練習說韓文時，Zuvo AI 會使用麥克風。',
    'Zuvo AI 會將你說的韓文轉成文字，以檢查發音。',
    '讓你用臉部辨識開啟 Zuvo AI。',
    'Zuvo AI 會將連續天數的圖片儲存到你的照片中。',
  ],
  de: [
    'Zuvo AI hört dir zu, wenn du Koreanisch sprichst.',
    'Zuvo AI macht aus deinem Koreanisch Text, um deine Aussprache zu prüfen.',
    'Du kannst Zuvo AI mit deinem Gesicht entsperren.',
    'Zuvo AI speichert das Bild deines Streaks in deinen Fotos.',
  ],
  fr: [
    'Zuvo AI t’écoute pendant que tu parles coréen.',
    'Zuvo AI transcrit ton coréen pour vérifier ta prononciation.',
    'Zuvo AI peut se déverrouiller avec ton visage.',
    'Zuvo AI enregistre l’image de ta série dans tes photos.',
  ],
}
const [microphonePermission, speechRecognitionPermission, faceIDPermission, photosPermission] =
  permissionTexts.en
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
  ios: {
    bundleIdentifier: 'com.dedevu.mobile',
    buildNumber: String(build),
    appleTeamId: process.env.APPLE_TEAM_ID,
    supportsTablet: false,
    usesAppleSignIn: true,
    // The share sheet can save a picture. Without this text, iOS ends the app then.
    infoPlist: { NSPhotoLibraryAddUsageDescription: photosPermission },
    config: encryption ? { usesNonExemptEncryption: encryption === 'true' } : {},
  },
  android: {
    package: 'com.dedevu.mobile',
    versionCode: build,
    // A booked call rings at its minute. From Android 14 the owner has to allow it.
    permissions: ['android.permission.SCHEDULE_EXACT_ALARM'],
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
    adaptiveIcon: { foregroundImage: './assets/images/icon-foreground.png', backgroundColor: '#FF5D5D' },
    // The template and the libraries ask for these; the app uses none of them.
    blockedPermissions: ['SYSTEM_ALERT_WINDOW', 'READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE'].map(
      (name) => `android.permission.${name}`,
    ),
  },
  locales: Object.fromEntries(
    Object.entries(permissionTexts).map(([language, [microphone, recognition, face, photos]]) => [
      language,
      {
        ios: {
          NSMicrophoneUsageDescription: microphone,
          NSSpeechRecognitionUsageDescription: recognition,
          NSFaceIDUsageDescription: face,
          NSPhotoLibraryAddUsageDescription: photos,
        },
      },
    ]),
  ),
  runtimeVersion: { policy: 'appVersion' },
  updates: url ? { url, ...signing } : { enabled: false },
  web: { output: 'single', bundler: 'metro', favicon: './assets/favicon.png' },
  plugins: [
    './scripts/withBackupRules',
    './scripts/withLicences',
    ['expo-router', { root: 'src/routes', sitemap: false, asyncRoutes: { web: true, default: false } }],
    [
      'expo-font',
      {
        android: { fonts: faces },
        ios: { fonts: faces.map(({ fontDefinitions: [{ path }] }) => path) },
      },
    ],
    [
      'expo-splash-screen',
      { image: './assets/images/icon-foreground.png', imageWidth: 240, backgroundColor: '#FF5D5D' },
    ],
    // On an Arabic phone Android would turn every row round, and with it the words of a Korean sentence.
    ['expo-localization', { supportedLocales: languages, supportsRTL: false }],
    ['expo-audio', { microphonePermission, enableBackgroundPlayback: false }],
    'expo-video',
    'expo-apple-authentication',
    ['expo-local-authentication', { faceIDPermission }],
    [
      'expo-notifications',
      { icon: './assets/images/notification-icon.png', color: '#FF5D5D', defaultChannel: 'default' },
    ],
    ...googleSignIn,
    ...crashReporter,
    ['expo-speech-recognition', { microphonePermission, speechRecognitionPermission }],
  ],
  experiments: { typedRoutes: true, chunking: { mode: 'granular' } },
}

module.exports = config
