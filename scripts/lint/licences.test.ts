/** @jest-environment node */
import { readFileSync } from 'node:fs'
import path from 'node:path'

const read = (file: string) => readFileSync(path.resolve(__dirname, '../..', file), 'utf8')

test('the notices of the app are those of its packages: after a change of them, run "npm run licences"', () => {
  const heads = read('public/licences.txt').matchAll(/^-{80}\n\n(?!licences\/)(.+)/gm)
  const named = [...heads].flatMap(([, names]) => names!.split(', '))
  const { packages } = JSON.parse(read('package-lock.json')) as {
    packages: Record<string, { version: string }>
  }
  const installed = Object.entries(packages).map(
    ([at, { version }]) => `${at.split('node_modules/').at(-1)} ${version}`,
  )
  expect(named.filter((one) => !installed.includes(one))).toEqual([])

  const names = named.map((one) => one.split(' ')[0])
  const { dependencies } = JSON.parse(read('package.json')) as { dependencies: object }
  expect(Object.keys(dependencies).filter((name) => !names.includes(name))).toEqual([])
})
