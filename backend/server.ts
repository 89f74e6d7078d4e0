import { defaultDataDir, defaultPort } from './settings'
import { startBackend } from './startBackend'

startBackend({ port: defaultPort, dataDir: defaultDataDir, testMode: process.env.TEST_MODE === '1' })
  .then(({ url, close }) => {
    console.log(`The backend answers at ${url}`)
    const end = () => close().then(() => process.exit(0))
    for (const event of ['SIGINT', 'SIGTERM', 'disconnect'] as const) process.once(event, end)
    // The test that it was started for may be gone already.
    if (process.connected === false) end()
  })
  .catch((error: Error) => {
    console.error(error.message)
    process.exit(1)
  })
