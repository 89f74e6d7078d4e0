/** Builds the web app for one environment into its own folder: exportWeb.mts <environment> <folder> */
import { bin, root, run } from './lib.mts'
import { splitStartScript } from './splitStartScript.mts'

const [environment = 'production', folder = 'dist'] = process.argv.slice(2)
// Tests see what an installation with a community sees.
const community = environment === 'e2e' && { EXPO_PUBLIC_COMMUNITY_INVITE_URL: 'https://community.example' }
const code = await run(bin('expo'), ['export', '-p', 'web', '--output-dir', folder], {
  cwd: root,
  stdio: ['ignore', 'ignore', 'inherit'],
  env: { ...community, ...process.env, EXPO_NO_TELEMETRY: '1', EXPO_PUBLIC_APP_ENV: environment },
})
if (code === 0) splitStartScript(`${root}${folder}`)
process.exit(code)
