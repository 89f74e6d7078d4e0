/** Builds the web app for one environment into its own folder: exportWeb.mts <environment> <folder> */
import { bin, root, run } from './lib.mts'

const [environment = 'production', folder = 'dist'] = process.argv.slice(2)
process.exit(
  await run(bin('expo'), ['export', '-p', 'web', '--output-dir', folder], {
    cwd: root,
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, EXPO_NO_TELEMETRY: '1', EXPO_PUBLIC_APP_ENV: environment },
  }),
)
