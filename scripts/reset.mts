/** `npm run reset`: empties the embedded backend's data folder. */
import { resetData } from '../backend/startBackend'
import { fail, root } from './lib.mts'

const dataDir = process.env.DATA_DIR || `${root}.data`
await Promise.resolve(resetData(dataDir)).catch((error: Error) => fail(error.message))
console.log('The data is empty. "npm start" begins anew.')
