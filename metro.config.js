const { createHash } = require('node:crypto')
const path = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)
const escaped = (text) => text.replace(/[/\\^$.*+?()[\]{}|]/g, '\\$&')

config.resolver.assetExts.push('woff2')
// Folders that are no part of the app: nothing in src may import from them. The backend prepares its database
// in a cache folder and moves it away, which stops a bundler that watches it.
const foreign = [
  '\\.data[^/]*',
  'dist[^/]*',
  'backend',
  'content',
  'e2e',
  'supabase',
  'node_modules/\\.cache/embedded-backend',
]
config.resolver.blockList = [
  config.resolver.blockList ?? [],
  new RegExp(`^${escaped(__dirname + path.sep)}(${foreign.join('|')})/.*`),
].flat()
if (process.env.METRO_WORKERS) config.maxWorkers = Number(process.env.METRO_WORKERS)

// The settings of a build are written into its code, and the bundler's cache doesn't know that by itself.
const settings = Object.entries(process.env).filter(([name]) => /^EXPO_PUBLIC_/.test(name))
config.cacheVersion = createHash('sha256').update(JSON.stringify(settings.sort())).digest('hex')

module.exports = config
