/** Makes both native projects in a folder that is thrown away, and looks at what they ask of a phone. */
import { cpSync, existsSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { bin, fail, root, run } from './lib.mts'

const folder = mkdtempSync(join(tmpdir(), 'native-projects-'))
process.on('exit', () => rmSync(folder, { recursive: true, force: true }))
for (const file of ['app.config.js', 'package.json']) cpSync(root + file, join(folder, file))
for (const link of ['assets', 'node_modules', 'public', 'scripts', 'src'])
  symlinkSync(root + link, join(folder, link))

const code = await run(
  bin('expo'),
  ['prebuild', '--no-install', '--template', `${root}node_modules/expo/template.tgz`],
  {
    cwd: folder,
    stdio: ['ignore', 'ignore', 'inherit'],
    env: {
      ...process.env,
      CI: 'true',
      EXPO_NO_GIT_STATUS: '1',
      EXPO_NO_TELEMETRY: '1',
      BUILD_NUMBER: '42',
      USES_NON_EXEMPT_ENCRYPTION: 'false',
      UPDATES_URL: 'https://updates.example/manifest',
      SENTRY_ORG: 'example',
      SENTRY_PROJECT: 'example',
    },
  },
)
if (code !== 0) fail('The native projects could not be made.')

const read = (file: string) => readFileSync(join(folder, file), 'utf8')
const has = (file: string) => existsSync(join(folder, file))
const android = 'android/app/src/main'
const ios = 'ios/ZuvoAI'
const manifest = read(`${android}/AndroidManifest.xml`)
const plist = read(`${ios}/Info.plist`)

const permissions = [...manifest.matchAll(/<uses-permission [^>]*"android\.permission\.(\w+)"[^>]*>/g)]
  .filter(([line]) => !line.includes('tools:node="remove"'))
  .map(([, name]) => name)
/** iOS ends an app that uses one of these without a text. */
const explained = ['Microphone', 'SpeechRecognition', 'FaceID', 'PhotoLibraryAdd']
const explains = (text: string) => explained.every((name) => text.includes(`NS${name}UsageDescription`))
const languages = readdirSync(join(folder, ios, 'Supporting')).filter(
  (name) => name.endsWith('.lproj') && explains(read(`${ios}/Supporting/${name}/InfoPlist.strings`)),
)

const gradle = read('android/app/build.gradle')
const application = read(`${android}/java/com/dedevu/mobile/MainApplication.kt`)
const weights = ['Regular', 'Medium', 'SemiBold', 'Bold']
const backupRules = ['full_backup', 'data_extraction'].map((name) => `${android}/res/xml/${name}_rules.xml`)

const checks: [what: string, holds: boolean][] = [
  [
    `Android asks for the network, the microphone, vibration, exact times and its owner's finger alone, not for ${permissions}`,
    `${permissions.sort()}` ===
      'INTERNET,MODIFY_AUDIO_SETTINGS,RECORD_AUDIO,SCHEDULE_EXACT_ALARM,USE_BIOMETRIC,USE_FINGERPRINT,VIBRATE',
  ],
  [
    'both carry the number of the build',
    gradle.includes('versionCode 42') && plist.includes('<string>42</string>'),
  ],
  [
    "Android's backups leave out the session",
    backupRules.every(
      (file) =>
        has(file) &&
        /path="mmkv\/supabase-auth"/.test(read(file)) &&
        manifest.includes(file.split('/').pop()!.slice(0, -4)),
    ),
  ],
  [
    'both have the faces before the app starts',
    weights.every(
      (weight) => application.includes(`"Poppins-${weight}"`) && plist.includes(`${weight}.ttf<`),
    ),
  ],
  // Else Android hides them from the app, as if there were none.
  ["Android shows the app the phone's recognisers", manifest.includes('android.speech.RecognitionService')],
  ['Android lays Korean out from left to right on every phone', manifest.includes('supportsRtl="false"')],
  ['Android has an icon for notifications', has(`${android}/res/drawable-mdpi/notification_icon.png`)],
  ['Android has an adaptive icon', has(`${android}/res/mipmap-anydpi-v26/ic_launcher.xml`)],
  [
    'Android has its own splash',
    /splashscreen_background">#FF5D5D/i.test(read(`${android}/res/values/colors.xml`)),
  ],
  ['iOS has its own splash', has(`${ios}/Images.xcassets/SplashScreenLogo.imageset`)],
  // Built with the iOS 27 SDK, an app without it is stopped at its start.
  ['iOS has the scene life cycle', plist.includes('UIApplicationSceneManifest')],
  [
    "iOS has the answer to Apple's question about encryption",
    /ITSAppUsesNonExemptEncryption<\/key>\s*<false\/>/.test(plist),
  ],
  [
    'iOS lets a screen say which colour its clock has',
    /UIViewControllerBasedStatusBarAppearance<\/key>\s*<true\/>/.test(plist),
  ],
  ['iOS plays nothing in the background', !plist.includes('<string>audio</string>')],
  [`iOS explains ${explained.join(', ')} in six languages`, explains(plist) && languages.length === 6],
  [
    'both look for updates',
    [manifest, read(`${ios}/Supporting/Expo.plist`)].every((text) => text.includes('updates.example')),
  ],
  [
    'both carry the notices of what others have made',
    has(`${android}/assets/licences.txt`) &&
      /licences\.txt in Resources \*\/,/.test(read('ios/ZuvoAI.xcodeproj/project.pbxproj')),
  ],
  ['both know the crash reporter', has('android/sentry.properties') && has('ios/sentry.properties')],
]
const broken = checks.filter(([, holds]) => !holds)
if (broken.length > 0) fail(broken.map(([what]) => `Not true (see app.config.js): ${what}.`).join('\n'))
console.log('Both native projects were made, and ask only for what the app uses.')
