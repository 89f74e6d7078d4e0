/**
 * `npm run licences`: writes public/licences.txt, the notices that go with everything in the app. The bundler says
 * which packages that is, and package.json adds those that only have fonts or native code.
 */
import { globSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { bin, fail, root, run } from './lib.mts'

const folder = mkdtempSync(join(tmpdir(), 'licences-'))
process.on('exit', () => rmSync(folder, { recursive: true, force: true }))
const code = await run(bin('expo'), ['export', '--source-maps', '--output-dir', folder], {
  stdio: ['ignore', 'ignore', 'inherit'],
  // A build for tests needs no settings of a release.
  env: { ...process.env, EXPO_NO_TELEMETRY: '1', EXPO_PUBLIC_APP_ENV: 'e2e' },
})
if (code !== 0) fail('The app could not be built.')

type SourceMap = { sources?: string[]; sections?: { map: SourceMap }[] }
const sourcesOf = ({ sources = [], sections = [] }: SourceMap): string[] => [
  ...sources,
  ...sections.flatMap(({ map }) => sourcesOf(map)),
]
const { dependencies } = JSON.parse(readFileSync(`${root}package.json`, 'utf8'))
const packages = new Set(Object.keys(dependencies).map((name) => `node_modules/${name}`))
for (const map of globSync(`${folder}/_expo/static/js/**/*.map`))
  for (const source of sourcesOf(JSON.parse(readFileSync(map, 'utf8')))) {
    const [, path] = /^\/(.*node_modules\/(?:@[^/]+\/)?[^/]+)/.exec(source) ?? []
    if (path) packages.add(path)
  }

const textsIn = (path: string) =>
  readdirSync(path)
    .filter((name) => /^(licen[cs]e|copying|notice)/i.test(name))
    .map((name) => readFileSync(join(path, name), 'utf8').trim())
    .join('\n\n')

/** Packages of one maker share their text. */
const names = new Map<string, string[]>()
for (const path of [...packages].sort()) {
  const { name, version, license } = JSON.parse(readFileSync(`${root}${path}/package.json`, 'utf8'))
  const text = textsIn(root + path) || `License: ${license}`
  names.set(text, [...(names.get(text) ?? []), `${name} ${version}`])
}
const parts = [
  readFileSync(`${root}assets/LICENSES.md`, 'utf8').trim(),
  ...readdirSync(`${root}assets/licences`).map(
    (name) => `licences/${name}\n\n${readFileSync(`${root}assets/licences/${name}`, 'utf8').trim()}`,
  ),
  ...[...names].map(([text, those]) => `${those.join(', ')}\n\n${text}`),
]
writeFileSync(`${root}public/licences.txt`, `${parts.join(`\n\n${'-'.repeat(80)}\n\n`)}\n`)
console.log(`public/licences.txt holds the notices of ${packages.size} packages.`)
