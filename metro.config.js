const { createHash } = require('node:crypto')
const { readFileSync } = require('node:fs')
const path = require('node:path')
const { getSentryExpoConfig } = require('@sentry/react-native/metro')

// Writes a mark into each bundle and its source map, by which a crash report finds its lines.
const config = getSentryExpoConfig(__dirname, {
  injectReleaseForWeb: false,
  enableSourceContextInDevelopment: false,
})
const escaped = (text) => text.replace(/[/\\^$.*+?()[\]{}|]/g, '\\$&')

config.resolver.assetExts.push('woff2')
// Folders that are no part of the app: nothing in src may import from them. The backend prepares its database
// in a cache folder and moves it away, which stops a bundler that watches it.
const foreign = ['\\.data[^/]*', 'dist[^/]*', 'backend', 'content', 'e2e', 'phone', 'supabase']
config.resolver.blockList = [
  config.resolver.blockList ?? [],
  new RegExp(`^${escaped(__dirname + path.sep)}(${foreign.join('|')})/.*`),
].flat()
if (process.env.METRO_WORKERS) config.maxWorkers = Number(process.env.METRO_WORKERS)

// The settings of a build are written into its code, for browsers also those of app.config.js. The bundler's cache
// doesn't know that by itself.
const settings = Object.entries(process.env).filter(([name]) => /^EXPO_PUBLIC_/.test(name))
config.cacheVersion = createHash('sha256')
  .update(JSON.stringify(settings.sort()))
  .update(readFileSync(path.join(__dirname, 'app.config.js')))
  .digest('hex')

/** A release for phones without these would build, and die at its start or reach no backend. */
function requireReleaseSettings() {
  const { EXPO_PUBLIC_APP_ENV: environment, EXPO_PUBLIC_STORE_ENCRYPTION_KEY: key = '' } = process.env
  if (environment === 'development' || environment === 'e2e') return
  const missing = [
    (key.trim().length < 17 || key.trim().length > 32) &&
      'EXPO_PUBLIC_STORE_ENCRYPTION_KEY (17 to 32 characters)',
    !process.env.EXPO_PUBLIC_SUPABASE_URL && 'EXPO_PUBLIC_SUPABASE_URL',
    !(process.env.EXPO_PUBLIC_SUPABASE_ANON_KEY || process.env.EXPO_PUBLIC_SUPABASE_FALLBACK_ANON_KEY) &&
      'EXPO_PUBLIC_SUPABASE_ANON_KEY',
  ].filter(Boolean)
  if (missing.length === 0) return
  console.error(`A release for phones needs ${missing.join(' and ')}: see docs/on-a-phone.md.`)
  process.exit(1)
}
const { getTransformOptions } = config.transformer
config.transformer.getTransformOptions = (entries, options, ...rest) => {
  if (!options.dev && ['android', 'ios'].includes(options.platform)) requireReleaseSettings()
  return getTransformOptions(entries, options, ...rest)
}

module.exports = config
