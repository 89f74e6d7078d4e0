/** @jest-environment node */
import { readdirSync } from 'node:fs'
import path from 'node:path'

test('no two modules differ in their capitals only: a Mac would take one for the other', () => {
  const files = readdirSync(path.resolve(__dirname, '../../src'), { recursive: true, encoding: 'utf8' })
  const modules = new Set(files.map((file) => file.replace(/\..*/, '')))
  const seen = new Set<string>()
  const doubles = [...modules].filter((module) => seen.size === seen.add(module.toLowerCase()).size)
  expect(doubles).toEqual([])
})
