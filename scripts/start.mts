/** `npm start`: backend, content and app behind one address. PORT and DATA_DIR can be set. */
import { spawn } from 'node:child_process'
import { request } from 'node:http'
import { connect } from 'node:net'
import { startBackend } from '../backend/startBackend'
import { bin, fail, freePort, isPortFree, root, seconds, stopTree } from './lib.mts'

const startedAt = Date.now()
const port = Number(process.env.PORT || 8090)
const dataDir = process.env.DATA_DIR || `${root}.data`

// The bundler takes the next free one.
if (!Number.isInteger(port) || port < 1 || port > 65000)
  fail(`PORT is "${process.env.PORT}": set a number from 1 to 65000.`)
if (!(await isPortFree(port)))
  fail(
    `Port ${port} is busy or needs more rights: stop what uses it, or choose another one: PORT=${await freePort(8090)} npm start`,
  )

const metroPort = await freePort(port + 1)
// Other devices fetch their bundle through the one address, too; until it is named, the bundler refuses them.
const openAddress = process.env.EXPO_PUBLIC_SUPABASE_URL || (process.env.BACKEND_HOST && 'http://127.0.0.1')
// Over the channel it learns when this process is gone, however roughly that ended. It would stay, with its gigabyte.
const endWithParent = "--import=data:text/javascript,process.on('disconnect',()=>process.exit())"
const expo = [endWithParent, bin('expo'), 'start', '--localhost', '--port', String(metroPort)]
const metro = spawn(process.execPath, expo, {
  cwd: root,
  detached: true,
  stdio: ['ignore', 'pipe', 'pipe', 'ipc'],
  env: {
    ...process.env,
    BROWSER: 'none',
    ...(openAddress && { EXPO_PACKAGER_PROXY_URL: `http://${new URL(openAddress).hostname}:${port}` }),
    EXPO_NO_TELEMETRY: '1',
    EXPO_PUBLIC_APP_ENV: process.env.EXPO_PUBLIC_APP_ENV || 'development',
  },
})
let metroOutput = ''
for (const stream of [metro.stdout!, metro.stderr!]) {
  stream.on('data', (chunk: Buffer) => {
    const text = chunk.toString()
    metroOutput = (metroOutput + text).slice(-4000)
    // The browser's console has what the app logs; only what is broken comes here, too.
    if (/ ERROR |Bundling failed|Unable to resolve/.test(text)) process.stderr.write(text)
  })
}
metro.on('exit', (code) => fail(`${metroOutput}\nThe app's bundler stopped (code ${code}).`))
const stop = () => {
  stopTree(metro)
  process.exit(0)
}
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, stop)
process.on('exit', () => stopTree(metro))

const backend = await startBackend({
  port,
  dataDir,
  app: (incoming, response) => {
    const forward = request(
      {
        host: '127.0.0.1',
        port: metroPort,
        path: incoming.url,
        method: incoming.method,
        headers: incoming.headers,
      },
      (answer) => {
        response.writeHead(answer.statusCode ?? 502, answer.headers)
        answer.pipe(response)
      },
    )
    forward.on('error', () => {
      if (!response.headersSent) response.writeHead(503, { 'content-type': 'text/plain', 'retry-after': '1' })
      response.end('The app is still starting. Reload in a moment.')
    })
    incoming.pipe(forward)
  },
  appUpgrade: (incoming, socket, head) => {
    const forward = connect(metroPort, '127.0.0.1', () => {
      const headers = Object.entries(incoming.headers)
      forward.write(
        `GET ${incoming.url} HTTP/1.1\r\n${headers.map(([name, value]) => `${name}: ${value}`).join('\r\n')}\r\n\r\n`,
      )
      if (head.length) forward.write(head)
      forward.pipe(socket).pipe(forward)
    })
    const destroyBoth = () => {
      forward.destroy()
      socket.destroy()
    }
    for (const end of [forward, socket]) end.on('error', () => destroyBoth())
  },
}).catch((error: Error) => fail(error.message))

console.log(`Backend ready after ${seconds(startedAt)}, building the app …`)
await warmUp()
console.log(
  `\n  Zuvo AI is ready (${seconds(startedAt)}):  ${backend.url}\n\n  Ctrl+C stops it. "npm run reset" empties its data.\n`,
)

/** Asks for the page and its scripts once, so that the first visitor does not wait for the bundler. */
async function warmUp() {
  for (let attempt = 0; attempt < 240; attempt += 1) {
    try {
      const page = await fetch(`${backend.url}/`)
      if (page.ok) {
        const html = await page.text()
        for (const [, source] of html.matchAll(/<script src="([^"]+)"/g))
          await (await fetch(new URL(source!, backend.url))).text()
        return
      }
    } catch {}
    await new Promise((resolve) => setTimeout(resolve, 250))
  }
  console.log('The bundler has not answered for a minute; the address may need a moment.')
}
