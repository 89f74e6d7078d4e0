/** Checks the types three times, since a platform's own files only count where its suffix does. */
import { bin, run } from './lib.mts'

const configs = ['tsconfig.json', 'tsconfig.android.json', 'tsconfig.ios.json']
const codes = await Promise.all(configs.map((config) => run(bin('tsc'), ['--noEmit', '-p', config])))
process.exit(codes.some((code) => code !== 0) ? 1 : 0)
