/** Builds the web app for one environment into its own folder: exportWeb.mts <environment> <folder> */
import { bin, root, run } from './lib.mts'
import { splitStartScript } from './splitStartScript.mts'

const [environment = 'production', folder = 'dist'] = process.argv.slice(2)
const code = await run(bin('expo'), ['export', '-p', 'web', '--output-dir', folder], {
  cwd: root,
  stdio: ['ignore', 'ignore', 'inherit'],
  env: { ...process.env, EXPO_NO_TELEMETRY: '1', EXPO_PUBLIC_APP_ENV: environment },
})
if (code === 0) splitStartScript(`${root}${folder}`)
process.exit(code)
