import { defaultDataDir, defaultPort } from './settings'
import { startBackend } from './startBackend'

startBackend({ port: defaultPort, dataDir: defaultDataDir, testMode: process.env.TEST_MODE === '1' })
  .then(({ url, close }) => {
    console.log(`The backend answers at ${url}`)
    for (const event of ['SIGINT', 'SIGTERM', 'disconnect'] as const) {
      process.once(event, () => close().then(() => process.exit(0)))
    }
  })
  .catch((error: Error) => {
    console.error(error.message)
    process.exit(1)
  })
