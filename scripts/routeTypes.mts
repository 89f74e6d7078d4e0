/** Writes the router's types, which the framework itself only makes while its development server runs. */
import { mkdirSync } from 'node:fs'
import { createRequire } from 'node:module'
import { root } from './lib.mts'

process.env.EXPO_ROUTER_APP_ROOT = `${root}src/routes`
const fromExpo = createRequire(createRequire(root).resolve('expo/package.json'))
const fromCli = createRequire(fromExpo.resolve('@expo/cli/package.json'))
mkdirSync(`${root}.expo/types`, { recursive: true })
fromCli('@expo/router-server/build/typed-routes').regenerateDeclarations(`${root}.expo/types`)
