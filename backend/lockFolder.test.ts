/** @jest-environment node */
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import path from 'node:path'
import { lockFolder } from './lockFolder'

let mockIsMac: boolean
jest.mock('node:fs/promises', () => {
  const files = jest.requireActual('node:fs/promises')
  const readFile = (file: string, ...rest: unknown[]) =>
    mockIsMac && file.startsWith('/proc/')
      ? Promise.reject(new Error('ENOENT'))
      : files.readFile(file, ...rest)
  return { ...files, readFile }
})

test.each([
  ['Linux', false],
  ['a Mac', true],
])(
  'on %s a folder opens again when its mark names a process that has got the number of an ended one',
  async (_, mac) => {
    mockIsMac = mac
    const folder = mkdtempSync(path.join(tmpdir(), 'lock-'))
    const mark = path.join(folder, 'lock')
    try {
      await lockFolder(folder)
      await expect(lockFolder(folder)).rejects.toThrow(`in use by process ${process.pid}`)
      const [pid, birth] = readFileSync(mark, 'utf8').split(' ')
      writeFileSync(mark, `${pid} ${birth!.replace(/\d$/, (digit) => String((Number(digit) + 1) % 10))}`)
      const release = await lockFolder(folder)
      await release()
    } finally {
      rmSync(folder, { recursive: true })
    }
  },
)
