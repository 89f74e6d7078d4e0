#!/usr/bin/env node
// Entry of every npm command: checks the Node version in plain JavaScript, then hands over to TypeScript.
import { spawn } from 'node:child_process'
import { existsSync } from 'node:fs'
import { fileURLToPath } from 'node:url'

if (process.platform === 'win32') {
  console.error('This needs macOS or Linux. On Windows, install and start it in WSL (https://aka.ms/wsl).')
  process.exit(1)
}

// The "node" among the packages is one that Macs have, too: many versions of it were never published for them.
const [major, minor] = process.versions.node.split('.').map(Number)
if (major < 22 || (major === 22 && minor < 13)) {
  console.error(
    `Node ${process.versions.node} is too old. "npm ci" brings a newer one, which npm's commands use; where its install scripts are switched off, install Node 24.`,
  )
  process.exit(1)
}

const root = fileURLToPath(new URL('..', import.meta.url))
const tsx = `${root}node_modules/tsx`
if (!existsSync(tsx)) {
  console.error('The packages are missing: run "npm ci" first.')
  process.exit(1)
}

const [command, ...rest] = process.argv.slice(2)
const child = spawn(process.execPath, ['--import', 'tsx', `${root}scripts/${command}.mts`, ...rest], {
  stdio: 'inherit',
  cwd: root,
})
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal))
// npm passes a signal on to the shell between them only, which ends and leaves this running.
if (process.env.npm_lifecycle_event) {
  const shell = process.ppid
  setInterval(() => process.ppid !== shell && child.kill(), 500).unref()
}
child.on('exit', (code, signal) => process.exit(code ?? (signal ? 1 : 0)))
