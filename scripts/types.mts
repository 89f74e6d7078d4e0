/** Checks the types three times, since a platform's own files only count where its suffix does. */
import { bin, run } from './lib.mts'

const script = (...args: string[]) => run('node', ['scripts/run.mjs', ...args])
const made = await Promise.all([script('routeTypes'), script('databaseTypes', '--check')])
const configs = ['tsconfig.json', 'tsconfig.android.json', 'tsconfig.ios.json']
const codes = await Promise.all(configs.map((config) => run(bin('tsc'), ['--noEmit', '-p', config])))
process.exit([...made, ...codes].some((code) => code !== 0) ? 1 : 0)
