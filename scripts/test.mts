/**
 * `npm test`: everything that must hold. Each step says what it does and how long it took.
 * `npm test -- unit browser` runs the named steps only.
 */
import { existsSync } from 'node:fs'
import { needChromium } from './chromium.mts'
import { bin, fail, root, run, seconds } from './lib.mts'

const npm = (script: string, ...args: string[]) => run('node', ['scripts/run.mjs', script, ...args])

const steps: [name: string, what: string, work: () => Promise<number>][] = [
  ['types', 'types for the web, Android and iOS', () => npm('types')],
  ['lint', 'lint, format and import rules', () => run(bin('biome'), ['check', '--error-on-warnings', '.'])],
  ['unit', 'unit and service tests', () => run(bin('jest'), ['--ci'])],
  [
    'content',
    'the scripts that make the content',
    async () => {
      const content = ['--prefix', 'content']
      const isReady = existsSync(`${root}content/node_modules`)
      return (isReady ? 0 : await run('npm', ['ci', ...content])) || run('npm', ['test', ...content])
    },
  ],
  [
    'phone',
    'the phone code, as Android and as iOS',
    () => run(bin('jest'), ['--ci', '--config', 'phone/jest.config.js']),
  ],
  [
    'build',
    'web builds for testing and production',
    async () =>
      (await npm('exportWeb', 'e2e', 'dist-e2e')) ||
      (await npm('exportWeb', 'production', 'dist-production')),
  ],
  ['browser', 'browser tests', () => run(bin('playwright'), ['test'])],
]

const wanted = process.argv.slice(2)
const unknown = wanted.find((name) => !steps.some(([step]) => step === name))
if (unknown) fail(`There is no step "${unknown}": choose from ${steps.map(([step]) => step).join(', ')}.`)
const chosen = steps.filter(([name]) => wanted.length === 0 || wanted.includes(name))
if (chosen.some(([name]) => name === 'browser')) await needChromium()

const failed: string[] = []
for (const [name, what, work] of chosen) {
  const since = Date.now()
  console.log(`\n── ${what} …`)
  const code = await work()
  console.log(`── ${what}: ${code === 0 ? 'fine' : 'FAILED'} (${seconds(since)})`)
  if (code !== 0) failed.push(name)
  if (code !== 0 && name === 'build') break
}
if (failed.length) console.log(`\nTo repeat what failed: npm test -- ${failed.join(' ')}`)
console.log(`\n${chosen.length - failed.length} passed, ${failed.length} failed`)
process.exit(failed.length ? 1 : 0)
