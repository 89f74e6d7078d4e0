/** Builds the web app for one environment into its own folder: exportWeb.mts <environment> <folder> */
import { cpSync, readdirSync } from 'node:fs'
import { bin, root, run } from './lib.mts'

const [environment = 'production', folder = 'dist'] = process.argv.slice(2)
// Tests see what an installation with a community sees.
const community = environment === 'e2e' && { EXPO_PUBLIC_COMMUNITY_INVITE_URL: 'https://community.example' }
const code = await run(bin('expo'), ['export', '-p', 'web', '--output-dir', folder], {
  cwd: root,
  stdio: ['ignore', 'ignore', 'inherit'],
  env: { ...community, ...process.env, EXPO_NO_TELEMETRY: '1', EXPO_PUBLIC_APP_ENV: environment },
})
if (code === 0) {
  // The pieces of the Korean face are too many to be named one by one in a script, as the bundler would want it.
  const pieces = 'node_modules/@fontsource/noto-sans-kr/files'
  for (const name of readdirSync(`${root}${pieces}`))
    if (/-\d+-[4-7]00-normal\.woff2$/.test(name))
      cpSync(`${root}${pieces}/${name}`, `${root}${folder}/assets/${pieces}/${name}`)
}
process.exit(code)
