/** @jest-environment node */
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import path from 'node:path'
import { setTimeout as wait } from 'node:timers/promises'

test('whoever ends npm, as an editor does with its stop button, ends what it has started', async () => {
  const folder = mkdtempSync(path.join(tmpdir(), 'run-'))
  const command = path.relative(__dirname, path.join(folder, 'stay'))
  writeFileSync(path.join(folder, 'stay.mts'), 'console.log("up", process.pid); setInterval(() => {}, 1000)')
  const scripts = { start: `node "${path.join(__dirname, 'run.mjs')}" "${command}"` }
  writeFileSync(path.join(folder, 'package.json'), JSON.stringify({ scripts }))

  const npm = spawn('npm', ['start'], { cwd: folder, stdio: ['ignore', 'pipe', 'inherit'] })
  let output = ''
  for await (const chunk of npm.stdout.iterator({ destroyOnReturn: false })) {
    output += chunk
    if (/up \d+/.test(output)) break
  }
  const pid = Number(/up (\d+)/.exec(output)![1])
  npm.stdout.resume()
  npm.kill('SIGTERM')
  // Its output stays open for as long as anybody is left who could write there.
  const ended = await Promise.race([
    once(npm.stdout, 'close').then(() => true),
    wait(10_000, false, { ref: false }),
  ])
  if (!ended) process.kill(pid)
  rmSync(folder, { recursive: true })
  expect(ended).toBe(true)
})
