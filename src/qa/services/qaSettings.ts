/** Build settings of the test tools. They stand apart from `core/buildEnv`, which every start of the app loads. */
const normalizePublicEnv = (value: string | undefined) => value?.trim() || undefined

/**
 * What opens the ready-made accounts of a backend on the tester's machine. The environment is compared right here,
 * so that the bundler drops both values from every other build.
 */
export const localBootstrap =
  process.env.EXPO_PUBLIC_APP_ENV === 'e2e'
    ? {
        secret: normalizePublicEnv(process.env.EXPO_PUBLIC_QA_BOOTSTRAP_SECRET),
        userEmail: normalizePublicEnv(process.env.EXPO_PUBLIC_QA_USER_EMAIL),
      }
    : {}

/** The video test: a stream to play in place of the signed film, and what to call it. */
export const testVideo = {
  playbackUrl: normalizePublicEnv(process.env.EXPO_PUBLIC_MUX_DEV_PLAYBACK_URL),
  id: normalizePublicEnv(process.env.EXPO_PUBLIC_MUX_DEV_VIDEO_ID),
  title: normalizePublicEnv(process.env.EXPO_PUBLIC_MUX_DEV_VIDEO_TITLE),
}
